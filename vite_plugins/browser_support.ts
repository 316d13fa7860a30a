import { relative } from "node:path";
import browserData from "@mdn/browser-compat-data/forLegacyNode";
import type { CompatStatement, Identifier } from "@mdn/browser-compat-data/types";
import postcss, { type AtRule, type ChildNode, type Container, type Declaration, type Rule } from "postcss";
import { type ESTree, type Plugin, parseSync, Visitor } from "vite";
import { oldestBrowsers } from "../scripts/supported_browsers.ts";

/** What a browser may lack without harm to anybody. */
const dispensable = new Set([
  // Styles that only adorn or spare the processor.
  "@property",
  "contain-intrinsic-height",
  "contain-intrinsic-size",
  "content-visibility",
  "cursor",
  "overflow-anchor",
  "resize",
  "scrollbar-width",
  "text-box",
  "text-size-adjust",
  "text-wrap",
  "transition-behavior",
  // Events that tell of what only some browsers do.
  "beforeunload",
  "freeze",
  "notificationclick",
  // Here these are no styles, but members of components and of drawings.
  "max-lines",
  "path-length",
]);

const { safari, firefox, chrome } = oldestBrowsers;
const oldest = {
  safari_ios: safari,
  firefox,
  firefox_android: firefox,
  chrome,
  chrome_android: chrome,
};

const isIn = (version: string | boolean | undefined, oldest: string): boolean =>
  typeof version === "string" && Number.parseFloat(version.replace("≤", "")) <= Number(oldest);

/** Whether all supported browsers have it, by the tables of the MDN. Of what these don't name, nobody knows. */
function isEverywhere({ __compat: known }: { __compat?: CompatStatement } = {}): boolean {
  return (
    !known ||
    Object.entries(oldest).every(([browser, version]) =>
      [known.support[browser as keyof typeof oldest] ?? []]
        .flat()
        .some(
          (support) =>
            isIn(support.version_added, version) &&
            !isIn(support.version_removed, version) &&
            !support.flags &&
            !support.prefix &&
            !support.alternative_name,
        ),
    )
  );
}

const { api, css } = browserData as unknown as Record<string, Identifier>;
const { builtins } = browserData.javascript as Record<string, Identifier>;
const globals: Identifier = { ...builtins, ...api!.Window, ...api };

/** Members of objects by their names alone: what an object is, the code doesn't tell. */
const members = new Map<string, Identifier[]>();
for (const owner of [globals, ...Object.values({ ...builtins, ...api })])
  for (const [name, member] of Object.entries(owner))
    if (!name.endsWith("_static")) members.set(name, [...(members.get(name) ?? []), member]);
const isNewMember = (name: string) => members.get(name)?.every((member) => !isEverywhere(member)) ?? false;

const { "at-rules": atRules, selectors, properties, types } = css as Record<string, Identifier>;
const colorFunctions: Identifier = { ...types!.color, ...types!.gradient };
const styleFunctions: Identifier = Object.assign({}, ...Object.values(types!), types);
/** Words of a function's first argument that only newer browsers understand, with the tables' names for what they do. */
const newerWords = new Map([
  ["from", "relative_syntax"],
  ["in", "interpolation_color_space"],
]);

/** Which of these functions in a style's value not every browser has, wholly or with such a word. */
function readFunctions(value: string, functions: Identifier): ReadonlySet<string> {
  const newer = new Set<string>();
  for (const [, name, argument] of value.matchAll(/([\w-]+)\((?=([^(),]*))/g)) {
    const known = functions[name!];
    if (!isEverywhere(known)) newer.add(`${name}()`);
    for (const word of argument!.split(" "))
      if (!isEverywhere(known?.[newerWords.get(word) ?? ""])) newer.add(`${name}(${word})`);
  }
  return newer;
}

interface ModuleUse {
  /** What not every browser has: functions, types and what belongs to these. */
  readonly newer: ReadonlySet<string>;
  /** Members, events and styles that have the name of something newer, and may be something else. */
  readonly doubtful: ReadonlySet<string>;
  /** What the module asks for before it uses it, so that it has another way. */
  readonly asked: ReadonlySet<string>;
  /** The names that it gives to things of its own. */
  readonly own: ReadonlySet<string>;
}

/** The last name of `this.one.other?.()` and the like. */
function nameOf(node: ESTree.Node | null | undefined): string | undefined {
  switch (node?.type) {
    case "Identifier":
      return node.name;
    case "Literal":
      return typeof node.value === "string" ? node.value : undefined;
    case "TemplateLiteral":
      return node.quasis.length === 1 ? node.quasis[0]!.value.raw : undefined;
    case "MemberExpression":
      return node.computed ? undefined : nameOf(node.property);
    case "UnaryExpression":
      return nameOf(node.argument);
    case "ChainExpression":
      return nameOf(node.expression);
    default:
      return undefined;
  }
}

function readModule(code: string): ModuleUse {
  const newer = new Set<string>();
  const doubtful = new Set<string>();
  const asked = new Set<string>();
  const own = new Set<string>();
  const addTo = (names: Set<string>) => (node: ESTree.Node | null | undefined) => {
    const name = nameOf(node);
    if (name) names.add(name);
  };
  const ask = addTo(asked);
  const give = addTo(own);
  const findColors = (text: string) => {
    for (const name of readFunctions(text, colorFunctions)) doubtful.add(name);
  };
  /** Any object may hold styles for an element. So its members are read as a rule of a style sheet. */
  const styles = postcss.rule({ selector: "*" });
  const addStyle = (name: string, value = "") =>
    styles.append({ prop: name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`), value });
  new Visitor({
    Literal: ({ value }) => typeof value === "string" && findColors(value),
    TemplateElement: ({ value }) => findColors(value.raw),
    MemberExpression(node) {
      const name = nameOf(node);
      if (!name) return;
      if (node.optional) ask(node.object);
      const owner = nameOf(node.object) ?? "";
      if (owner === "style") addStyle(name);
      const member = api![owner]?.[`${name}_static`] ?? builtins![owner]?.[name];
      // With its owner, so that no other thing of the same name excuses it.
      if (member && !isEverywhere(member)) newer.add(`${owner}.${name}`);
      else if (!member && isNewMember(name)) doubtful.add(name);
    },
    CallExpression({ callee, optional, arguments: [event] }) {
      if (optional) ask(callee);
      if (callee.type === "Identifier" && !isEverywhere(globals[callee.name])) newer.add(callee.name);
      const eventName = nameOf(callee) === "addEventListener" && nameOf(event);
      if (eventName && isNewMember(`${eventName}_event`)) doubtful.add(eventName);
    },
    NewExpression({ callee }) {
      if (callee.type !== "Identifier") return;
      const type = globals[callee.name];
      if (!isEverywhere(type) || !isEverywhere(type?.[callee.name])) newer.add(callee.name);
    },
    UnaryExpression: ask,
    BinaryExpression({ left, right }) {
      ask(left);
      ask(right);
    },
    LogicalExpression: ({ left }) => ask(left),
    ConditionalExpression: ({ test }) => ask(test),
    IfStatement: ({ test }) => ask(test),
    Property({ key, value }) {
      give(key);
      const name = nameOf(key);
      if (name) addStyle(name, nameOf(value));
    },
    MethodDefinition: ({ key }) => give(key),
    PropertyDefinition: ({ key }) => give(key),
    AssignmentExpression: ({ left }) => give(left),
    VariableDeclarator: ({ id }) => give(id),
    FunctionDeclaration: ({ id }) => give(id),
    ClassDeclaration: ({ id }) => give(id),
  }).visit(parseSync("module.js", code).program);
  for (const name of readStyles(styles)) doubtful.add(name);
  return { newer, doubtful, asked, own };
}

/** Whether the browser is asked before it comes to this rule. */
const isGuarded = ({ parent }: ChildNode): boolean =>
  parent?.type === "atrule"
    ? (parent as AtRule).name === "supports" || isGuarded(parent as AtRule)
    : parent?.type === "rule" && isGuarded(parent as Rule);

/** Whether the same is said once more in the way of an older browser. */
const hasPrefixed = ({ prop, parent }: Declaration): boolean =>
  parent!.some((other) => other.type === "decl" && other.prop === `-webkit-${prop}`);

/** What of a style sheet not every browser has, and is missed there. */
function readStyles(sheet: Container): readonly string[] {
  const newer = new Set<string>();
  sheet.walk((node) => {
    if (isGuarded(node)) return;
    if (node.type === "atrule" && !isEverywhere(atRules![node.name])) newer.add(`@${node.name}`);
    if (node.type === "rule")
      for (const [sign, name] of node.selector.matchAll(/::?([a-z][a-z-]+)/g))
        if (!isEverywhere(selectors![name!])) newer.add(sign);
    if (node.type !== "decl") return;
    for (const name of readFunctions(node.value, styleFunctions)) newer.add(name);
    if (node.prop.startsWith("-")) return;
    const property = properties![node.prop];
    if (!isEverywhere(property)) {
      if (!hasPrefixed(node)) newer.add(node.prop);
      return;
    }
    for (const [word] of node.value.matchAll(/[a-z][a-z-]+(?![a-z-(])/g))
      if (!isEverywhere(property?.[word])) newer.add(`${node.prop}: ${word}`);
  });
  return [...newer].filter((name) => !dispensable.has(name.split(":")[0]!));
}

/** Lets a build fail that uses what some supported browser lacks, and has no other way for it. */
export function browserSupport(): Plugin {
  return {
    name: "browser-support",
    apply: "build",
    enforce: "post",
    generateBundle(_options, bundle) {
      const modules = new Map<string, ModuleUse>();
      const faults: string[] = [];
      for (const file of Object.values(bundle)) {
        if (file.type === "chunk") {
          for (const [id, { code }] of Object.entries(file.modules))
            if (code) modules.set(relative(".", id), readModule(code));
        } else if (file.fileName.endsWith(".css")) {
          for (const name of readStyles(postcss.parse(file.source.toString())))
            faults.push(`${file.fileName}: ${name}`);
        }
      }
      const own = new Set([...modules.values()].flatMap((module) => [...module.own]));
      for (const [id, { newer, doubtful, asked }] of modules) {
        const isAsked = (name: string) =>
          asked.has(name.slice(name.indexOf(".") + 1)) || asked.has(`on${name}`);
        // Libraries are written for more browsers than these, and ask in many ways.
        const all = id.includes("node_modules") ? newer : [...newer, ...doubtful];
        for (const name of all)
          if (!own.has(name) && !isAsked(name) && !dispensable.has(name)) faults.push(`${id}: ${name}`);
      }
      if (faults.length > 0)
        this.error(`Not every supported browser has this, and there is no other way:\n${faults.join("\n")}`);
    },
  };
}
