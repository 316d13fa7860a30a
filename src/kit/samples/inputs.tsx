import { useState } from "react";
import { RequestHolder } from "../../core/state/request_holder";
import { Composer } from "../../ui/composer/composer";
import { GradientButton } from "../../ui/controls/gradient_button";
import { CheckBox } from "../../ui/inputs/check_box";
import { ChoiceTiles } from "../../ui/inputs/choice_tiles";
import { FileField } from "../../ui/inputs/file_field";
import { LoadedSelect } from "../../ui/inputs/loaded_select";
import type { Place, PlaceSource } from "../../ui/inputs/location_holder";
import { LocationPicker } from "../../ui/inputs/location_picker";
import { SearchField } from "../../ui/inputs/search_field";
import { SearchLink } from "../../ui/inputs/search_link";
import { Select } from "../../ui/inputs/select";
import { showOptionsDialog } from "../../ui/inputs/show_options_dialog";
import { SizeSlider } from "../../ui/inputs/size_slider";
import { Tabs } from "../../ui/inputs/tabs";
import { TextField } from "../../ui/inputs/text_field";
import { useHolder } from "../../ui/screen/use_holder";
import type { SampleGroup } from "../sample_group";
import { wait } from "../wait";

function TextFieldSample() {
  const [name, setName] = useState("");
  const [code, setCode] = useState("۰۰۱۲۳");
  const [message, setMessage] = useState("");
  return (
    <div style={{ display: "grid", gap: 20 }}>
      <TextField label="نام و نام خانوادگی" value={name} onChange={setName} />
      <TextField
        label="کد ملی"
        value={code}
        onChange={setCode}
        digits
        maxLength={10}
        leftToRight
        error="کد ملی ده رقم دارد"
      />
      <TextField label="شماره همراه" value={code} onChange={setCode} digits maxLength={10} prefix="+98" />
      <TextField label="پیام" value={message} onChange={setMessage} lines={3} maxLines={5} />
    </div>
  );
}

/** Every other message fails the first time. */
function ComposerSample() {
  const [text, setText] = useState("");
  const [sending, setSending] = useState<"idle" | "running" | "failed">("idle");
  const [sent, setSent] = useState<readonly string[]>([]);
  const send = async () => {
    setSending("running");
    await wait(500);
    const fails = sending !== "failed" && sent.length % 2 === 1;
    setSending(fails ? "failed" : "idle");
    if (fails) return;
    setSent([...sent, text]);
    setText("");
  };
  return (
    <>
      <output>{sent.join("، ")}</output>
      <Composer text={text} onChange={setText} sending={sending} onSend={send} />
    </>
  );
}

function SearchFieldSample() {
  const [found, setFound] = useState("");
  return (
    <>
      <SearchField flush delay={800} onChange={setFound} onClear={() => setFound("")} />
      <output>{found}</output>
    </>
  );
}

const longName = "قلمی با نامی بسیار بلند که در هیچ فیلدی و بر هیچ تلفنی جا نمی‌شود";
const fonts = ["یکان", "ایران سنس", "استعداد", "گندم", "وزیر", longName].map((label, value) => ({
  value,
  label,
}));

function OptionsDialogSample() {
  const [chosen, setChosen] = useState<readonly number[]>([2]);
  const options = Array.from({ length: 30 }, (_, value) => ({ value, label: `موضوع ${value + 1}` }));
  const choose = async () =>
    setChosen((await showOptionsDialog({ title: "موضوع‌ها", options, chosen, required: true })) ?? chosen);
  return <GradientButton label={`${chosen.length} موضوع`} onPress={choose} />;
}

function SelectSample() {
  const [font, setFont] = useState<number>();
  const shared = { options: fonts, value: font, onChange: setFont };
  return (
    <div style={{ display: "grid", gap: 10 }}>
      <Select label="نوع فونت را انتخاب کنید" icon="font" {...shared} />
      <Select label="فونت" look="beside" {...shared} />
      <Select label="فونت" look="outlined" {...shared} />
      <Select label="در حال خواندن" busy {...shared} />
      <Select label="شهر" options={[]} value={undefined} onChange={() => {}} emptyText="لیست خالی است" />
      <Select label="با خطا" error="این بخش الزامی است" onRefresh={() => {}} {...shared} />
    </div>
  );
}

/** The first try to load the options fails. */
function LoadedSelectSample() {
  const [chosen, setChosen] = useState<number>();
  const topics = useHolder(() => {
    let tries = 0;
    return new RequestHolder(async () => {
      await wait(700);
      tries += 1;
      if (tries === 1) throw new Error("The first try fails");
      return [place(1, "تقویم"), place(2, "نجوم")];
    });
  });
  return <LoadedSelect label="موضوع" icon="folder" options={topics} value={chosen} onChange={setChosen} />;
}

function FileFieldSample() {
  const [file, setFile] = useState<File>();
  return (
    <FileField
      label="پیوست کردن تصویر"
      fileName={file?.name}
      endings={[".png", ".jpg"]}
      onPick={setFile}
      onRemove={() => setFile(undefined)}
    />
  );
}

const place = (id: number, name: string): Place => ({ id, name });
const places: PlaceSource = {
  readCountries: async () => [place(1, "ایران"), place(2, "عراق")],
  readProvinces: async (country) =>
    country === 1 ? [place(11, "قم"), place(12, "خراسان رضوی")] : [place(21, "کربلا"), place(22, "نجف")],
  readCities: async (province) =>
    province === 12 ? [place(121, "مشهد"), place(122, "نیشابور")] : [place(province * 10, "مرکز استان")],
  findCity: async (city) => ({ countryId: Math.floor(city / 100), provinceId: Math.floor(city / 10) }),
};

function LocationPickerSample() {
  const [city, setCity] = useState<Place>();
  return (
    <>
      <LocationPicker source={places} cityId={121} onChange={setCity} />
      <output>{city?.name}</output>
    </>
  );
}

function CheckBoxSample() {
  const [on, setOn] = useState(true);
  return (
    <div style={{ display: "grid", gap: 24, justifyItems: "start" }}>
      <CheckBox checked={on} onChange={setOn} label="ساده" />
      <CheckBox checked="some" onChange={() => setOn(!on)} label="بعضی" />
      <CheckBox checked={on} onChange={setOn} disabled label="غیرفعال" />
      <CheckBox checked={on} onChange={setOn} status={{}} label="یادآوری" />
      <CheckBox checked={on} onChange={setOn} status={{ side: "left" }} label="اعلان" />
      <div style={{ display: "grid", gap: 10, width: "100%" }}>
        <CheckBox checked={on} onChange={setOn} offFill="var(--card-surface)">
          مسابقات
        </CheckBox>
        <CheckBox checked={on} onChange={setOn} status={{}} label="تکرار">
          تکرار
        </CheckBox>
      </div>
    </div>
  );
}

function ChoiceTilesSample() {
  const [weight, setWeight] = useState<number | undefined>(400);
  const weights = [
    { value: 300, label: "نازک" },
    { value: 400, label: "معمولی" },
    { value: 700, label: "ضخیم" },
  ];
  return (
    <div style={{ display: "grid", gap: 10 }}>
      <ChoiceTiles label="ضخامت" choices={weights} value={weight} onChange={setWeight} />
      <ChoiceTiles
        label="ضخامت"
        choices={weights}
        value={weight}
        onChange={setWeight}
        onClear={() => setWeight(undefined)}
        height={45}
        outlined
      />
      <ChoiceTiles label="ضخامت" choices={weights.slice(1)} value={weight} onChange={setWeight} dots />
    </div>
  );
}

function SizeSliderSample() {
  const [size, setSize] = useState(14);
  return (
    <>
      <SizeSlider label="اندازه" size={size} onChange={setSize} />
      <SizeSlider label="اندازه" size={size} onChange={setSize} colorful />
      <output>{size.toFixed(2)}</output>
    </>
  );
}

export const samples: SampleGroup = {
  TextField: TextFieldSample,
  Composer: ComposerSample,
  SearchField: SearchFieldSample,
  SearchLink: () => <SearchLink onPress={() => {}} />,
  Select: SelectSample,
  LoadedSelect: LoadedSelectSample,
  FileField: FileFieldSample,
  OptionsDialog: OptionsDialogSample,
  LocationPicker: LocationPickerSample,
  Tabs: () => (
    <div style={{ display: "grid", gap: 25 }}>
      <Tabs tabs={[{ title: "متن" }, { title: "ترجمه" }, { title: "شرح و تفسیر" }]} />
      <Tabs
        look="strip"
        tabs={[
          { title: "مطالب", icon: "document_1", content: <p>مطالب نشان‌شده</p> },
          { title: "کتاب‌ها", icon: "book", content: <p>کتاب‌های نشان‌شده</p> },
          { title: "دعاها", icon: "prayer_activity" },
          { title: "ایده‌ها", icon: "creative" },
          { title: "شبهات", icon: "question" },
        ]}
      />
    </div>
  ),
  CheckBox: CheckBoxSample,
  ChoiceTiles: ChoiceTilesSample,
  SizeSlider: SizeSliderSample,
};
