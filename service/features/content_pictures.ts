/** Calm grounds from dawn to night: the sky's upper and lower colour, and that of what stands before it. */
const grounds = [
  ["#a8e6dc", "#f3fbf4", "#2f9c95"],
  ["#c9d6ff", "#f6f3ff", "#6a79c9"],
  ["#ffe0c2", "#fff6ea", "#d08c5b"],
  ["#22355c", "#4d7c99", "#f3dca6"],
  ["#d9c8f0", "#fbeff5", "#8d6bb5"],
  ["#bfe3f5", "#eefaf6", "#3f86a8"],
] as const;

/** What stands before the sky, drawn in a field of 200 by 200 in the colour that the group around it gives. */
const motifs = [
  // A dome between two minarets.
  `<path d="M58 150c0-40 24-48 42-72 18 24 42 32 42 72z"/><path d="M98 62h4v18h-4z"/><circle cx="100" cy="58" r="5"/>
   <path d="M40 92h8v60h-8zM152 92h8v60h-8zM44 76l7 16H37zM156 76l7 16h-14z"/><path d="M30 150h140v50H30z" opacity=".85"/>`,
  // Hills under a low sun.
  `<circle cx="128" cy="84" r="24" opacity=".35"/><path d="M0 148c40-46 74-40 108-10s60 20 92-8v70H0z" opacity=".55"/>
   <path d="M0 172c54-28 98-22 200 6v22H0z"/>`,
  // An open book.
  `<path d="M100 84c-20-16-46-18-68-12v78c22-6 48-4 68 12z"/><path d="M100 84c20-16 46-18 68-12v78c-22-6-48-4-68 12z" opacity=".7"/>
   <path d="M100 40l5 11 12 1-9 8 3 12-11-7-11 7 3-12-9-8 12-1z" opacity=".5"/>`,
  // A lantern.
  `<path d="M98 20h4v30h-4z"/><path d="M78 70c0-14 10-20 22-20s22 6 22 20z"/><path d="M74 74h52l-8 62H82z" opacity=".55"/>
   <path d="M100 86c10 14 10 26 0 34-10-8-10-20 0-34z"/><path d="M80 138h40v8H80zM90 148h20l-10 14z"/>`,
  // A branch with leaves.
  `<path d="M98 176c-4-50 2-90 26-132l4 2c-22 42-28 80-24 130z"/><path d="M104 128c26 4 42-8 48-30-26-2-44 8-48 30zM112 92c22 0 34-12 38-32-24 2-36 12-38 32zM100 140c-28 0-42-14-46-36 26 0 42 14 46 36zM106 104c-24-2-36-16-38-36 24 4 36 16 38 36z" opacity=".75"/>`,
  // An arched window with an eight-pointed star.
  `<path d="M48 180V96c0-34 30-44 52-66 22 22 52 32 52 66v84zM62 168h76V98c0-24-20-34-38-50-18 16-38 26-38 50z" fill-rule="evenodd"/>
   <path d="M80 88h40v40H80z" opacity=".6"/><path d="M100 80l28 28-28 28-28-28z" opacity=".6"/>`,
  // The crescent over water.
  `<path d="M116 38a38 38 0 1 0 26 64 32 32 0 0 1-26-64z"/><path d="M0 148q25-12 50 0t50 0 50 0 50 0v52H0z" opacity=".45"/>
   <path d="M0 168q25-12 50 0t50 0 50 0 50 0v32H0z"/>`,
] as const;

export const pictureCount = grounds.length * motifs.length;

/** One of the pictures of the sample contents. They share one style, so that a list of them looks at rest. */
export function drawContentPicture(number: number): string {
  const [above, below, ink] = grounds[number % grounds.length]!;
  const motif = motifs[number % motifs.length]!;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" width="400" height="400">
  <linearGradient id="sky" x2="0" y2="1"><stop stop-color="${above}"/><stop offset="1" stop-color="${below}"/></linearGradient>
  <path fill="url(#sky)" d="M0 0h200v200H0z"/>
  <g fill="${ink}">${motif}</g>
</svg>`;
}
