import { type ReactNode, useState } from "react";
import { Badge } from "../../ui/controls/badge";
import { Banner } from "../../ui/controls/banner";
import { Bubble } from "../../ui/controls/bubble";
import { Chevron } from "../../ui/controls/chevron";
import { Chip } from "../../ui/controls/chip";
import { ChipPath } from "../../ui/controls/chip_path";
import { Collapse } from "../../ui/controls/collapse";
import { ColorSwatch } from "../../ui/controls/color_swatch";
import { Countdown } from "../../ui/controls/countdown";
import { CreateButton } from "../../ui/controls/create_button";
import { Disabled } from "../../ui/controls/disabled";
import { DrawerBanner } from "../../ui/controls/drawer_banner";
import { Excerpt } from "../../ui/controls/excerpt";
import { Fade } from "../../ui/controls/fade";
import { GradientButton } from "../../ui/controls/gradient_button";
import { Heading } from "../../ui/controls/heading";
import { HelpTip } from "../../ui/controls/help_tip";
import { HomeMenu } from "../../ui/controls/home_menu";
import { HtmlText } from "../../ui/controls/html_text";
import { Icon, type IconName } from "../../ui/controls/icon";
import { IconButton } from "../../ui/controls/icon_button";
import { iconSources } from "../../ui/controls/icon_sources";
import { LabelButton } from "../../ui/controls/label_button";
import { ListButtonBar } from "../../ui/controls/list_button_bar";
import { Menu, type MenuEntry } from "../../ui/controls/menu";
import { PhoneField } from "../../ui/controls/phone_field";
import { ProfileIcon } from "../../ui/controls/profile_icon";
import { Ring } from "../../ui/controls/ring";
import { SearchTopBar } from "../../ui/controls/search_top_bar";
import { SectionHeader } from "../../ui/controls/section_header";
import { Spinner } from "../../ui/controls/spinner";
import { StackedCard } from "../../ui/controls/stacked_card";
import { TapCard } from "../../ui/controls/tap_card";
import { Text } from "../../ui/controls/text";
import { ToolBar } from "../../ui/controls/tool_bar";
import { ToolButton } from "../../ui/controls/tool_button";
import { TopBar } from "../../ui/controls/top_bar";
import { TopicTab } from "../../ui/controls/topic_tab";
import { showDeleteDialog } from "../../ui/feedback/show_delete_dialog";
import { showToastMessage } from "../../ui/feedback/toast";
import { fontStyle } from "../../ui/font_settings/font_style";
import { FontTool } from "../../ui/font_settings/font_tool";
import { useStoredFont } from "../../ui/font_settings/use_stored_font";
import type { SampleGroup } from "../sample_group";
import { wait } from "../wait";

const Line = ({ children, gap = 8 }: { children: ReactNode; gap?: number }) => (
  <div style={{ display: "flex", alignItems: "center", gap, marginBottom: 10 }}>{children}</div>
);

const topics = ["اعتقادات", "فقه و احکام", "تاریخ"];
const longTopic = "پاسخ به پرسش‌ها و شبهه‌های رایج دربارهٔ طول عمر امام زمان";

const entries: readonly MenuEntry[] = [
  { label: "اشتراک‌گذاری", icon: "share_freinds", onSelect: () => showToastMessage("اشتراک‌گذاری") },
  {
    label: "حذف",
    icon: "delete",
    onSelect: () =>
      showDeleteDialog({
        title: "حذف یادداشت",
        message: "آیا نسبت به حذف یادداشت اطمینان کامل دارید؟",
        onConfirm: (dialog) => dialog.close(),
      }),
  },
  { label: "بازگشت به صفحهٔ اصلی", icon: "home", onSelect: () => {}, disabled: true },
];

function Toggled({ children }: { children: (on: boolean, toggle: () => void) => ReactNode }) {
  const [on, setOn] = useState(false);
  return children(on, () => setOn(!on));
}

const article = `
  <h2>هشت‌پر، دو مربع</h2>
  <p>ستارهٔ هشت‌پر از <b>دو مربع</b> ساخته می‌شود که یکی نیم‌چرخ خورده است.<br>سطر دوم همان بند.</p>
  <ul><li>مربع نخست</li><li>مربع دوم، ۴۵ درجه چرخیده</li></ul>
  <blockquote>یادداشتی کنار متن</blockquote>
  <table><tr><th>پر</th><th>زاویه</th></tr><tr><td>۸</td><td>۴۵°</td></tr></table>
  <p><a href="/application/aboutUs">دربارهٔ ما</a>، <a href="/stand-in/documents/text.pdf">پیوست</a>، <a href="">بی نشانی</a></p>
  <p style="position:fixed;inset:0;background:red">بدون آرایش خودش</p>
  <form><input type="password"></form><style>body{display:none}</style><script>document.title = "x"</script>`;

/** As word processors and the editors of web sites leave their texts. */
const pasted = `
  <p class="MsoNormal" dir="RTL"><span style="color:black">ماه هر شب نزدیک به پنجاه دقیقه
دیرتر&nbsp;طلوع</span>&nbsp;<span>می‌کند</span><a href="#_ftn1" name="_ftnref1">[1]</a>.<o:p></o:p></p>
  <p dir="ltr">GPS جای گوشی را می‌یابد.</p>
  <center>سطر یکم</center><center>سطر دوم</center><p>۲ + ۳ = ۵</p><p>کارت ۱۲۳۴-۵۶۷۸-۰۰۰۰-۰۰۰۰، شبای IR12 0000 3456، از سال ۱۴۰۳ ۲۵ بار، ساعت ۱۸:۰۰-۲۰:۳۰</p>
  ${"<p class='MsoNormal'><o:p>&nbsp;</o:p></p>".repeat(30)}
  <p class="MsoFootnoteText"><a href="#_ftnref1" name="_ftn1">[1]</a> در میانگین یک ماه</p>`;

export const samples: SampleGroup = {
  HtmlText: () => <HtmlText html={article} />,
  "HtmlText pasted": () => (
    <>
      <HtmlText html={pasted} />
      <HtmlText html={"متنی بی برچسب\nبا دو سطر"} />
    </>
  ),
  Excerpt: () => (
    <Excerpt lines={2}>
      خورشید و ماه و ستاره‌ها از دیرباز راهنمای مسافران بوده‌اند. با نگاه به آسمان می‌توان جهت را یافت، ساعت شب
      را دانست و روزهای ماه را شمرد، بی آن که به ساعت و تقویم نیاز باشد.
    </Excerpt>
  ),
  Text: () => (
    <>
      <Text size={14} weight={700} color="title">
        اوقات شرعی امروز
      </Text>
      <Text>متن ساده در اندازهٔ دوازده</Text>
      <Text color="secondary" lines={2}>
        متنی که از دو سطر بلندتر است و در پایان سطر دوم با سه نقطه بریده می‌شود تا جای بیشتری در صفحه نگیرد و
        خواننده برای دیدن همهٔ آن صفحهٔ خودش را باز کند.
      </Text>
    </>
  ),
  GradientButton: () => (
    <>
      <GradientButton label="ذخیره تغییرات" onPress={() => wait(1000)} />
      <GradientButton label="ادامه" icon="tick_circle" iconSize={20} />
      <GradientButton label="ذخیره" disabled />
      <GradientButton
        label="ذخیره"
        disabled
        onDisabledPress={() => showToastMessage("نخست نام را بنویسید")}
      />
      <GradientButton label="ذخیره" busy />
      <GradientButton label="ذخیره" icon="tick" doneLabel="ذخیره شد" />
    </>
  ),
  IconButton: () => (
    <Line gap={0}>
      <IconButton icon="search" label="جستجو" />
      <IconButton icon="setting_4" label="تنظیمات" />
      <IconButton icon="back" label="بازگشت" />
      <IconButton icon="notification" label="اعلان" disabled />
    </Line>
  ),
  LabelButton: () => (
    <Line gap={6}>
      <LabelButton label="ویرایش" icon="edit" />
      <LabelButton label="ادامه" icon="left_arrow_outline" iconAtEnd />
      <LabelButton
        label="پاسخ"
        icon="replay"
        iconSize={16}
        background="var(--card-surface)"
        padding="13px 15px"
        shadow="rgb(0 0 0 / 8%)"
      />
      <LabelButton label="لغو" border="1px solid var(--border-line)" padding="13px 20px" />
    </Line>
  ),
  StackedCard: () => (
    <Toggled>
      {(on, toggle) => (
        <StackedCard>
          <ToolButton icon="bookmark" label="نشان" active={on} onPress={toggle} />
          <ToolButton icon="share" label="اشتراک‌گذاری" />
          <ToolButton icon="volume_up" label="صوت" disabled />
          <ToolButton icon="font" label="قلم" />
        </StackedCard>
      )}
    </Toggled>
  ),
  ToolBar: () => <Tools />,
  CreateButton: () => (
    <div style={{ position: "relative", height: 100 }}>
      <CreateButton label="افزودن" entries={entries} />
    </div>
  ),
  Menu: () => (
    <Line>
      <HomeMenu entries={entries.slice(0, 1)} />
      <Menu entries={entries} />
      <Menu entries={entries} onPress={() => showToastMessage("باز شد")}>
        <div style={{ padding: 16, background: "var(--card-surface)", borderRadius: 10 }}>
          <Text>با نگه داشتن انگشت باز می‌شود</Text>
        </div>
      </Menu>
    </Line>
  ),
  Heading: () => <Heading icon="folder">کتاب‌های مرتبط</Heading>,
  HelpTip: () => <HelpTip>زمان یادآوری را پیش از اذان انتخاب کنید تا برای نماز آماده شوید.</HelpTip>,
  TopBar: () => (
    <>
      <TopBar title="تنظیمات اذان" actions={<IconButton icon="question" label="راهنما" />} />
      <TopBar
        title="عنوانی بسیار بلند که در یک سطر جا نمی‌شود و بریده می‌شود"
        background="var(--card-surface)"
      />
    </>
  ),
  SearchTopBar: () => (
    <SearchTopBar
      title="کتابخانه"
      hint="نام کتاب"
      onSearch={showToastMessage}
      onClose={() => showToastMessage("پایان")}
    />
  ),
  Banner: () => (
    <>
      <Banner
        colors={["#0a985e", "#03a663"]}
        tint="#00ba67"
        iconBox="#12e598"
        title="قرآن کریم"
        icon="quran_book"
      />
      <br />
      <Banner colors={["#6981f3", "#7f4cff"]} tint="#a9b6ff" title="دوره‌های آموزشی" centerTitle />
      <br />
      <DrawerBanner themeToggle onClose={() => showToastMessage("بسته شد")} />
    </>
  ),
  Chip: () => <Chips />,
  ChipPath: () => <Path />,
  ListButtonBar: () => (
    <ListButtonBar label="فیلتر" onPress={() => {}}>
      <Chip kind="folder" selected>
        جدیدترین
      </Chip>
      <Chip kind="folder">پربازدید</Chip>
      <Chip kind="folder">پیشنهاد ما برای این هفته</Chip>
    </ListButtonBar>
  ),
  TopicTab: () => (
    <Line gap={0}>
      {topics.map((topic, place) => (
        <TopicTab key={topic} label={topic} selected={place === 1} onPress={() => {}} />
      ))}
    </Line>
  ),
  SectionHeader: () => (
    <SectionHeader
      title="ادعیه و زیارات"
      iconUrl="/images/app_icon.svg"
      trailing={<LabelButton label="همه" />}
    />
  ),
  PhoneField: () => <Phone />,
  TapCard: () => (
    <Line>
      <TapCard size={70} radius={22} label="افزودن" background="var(--teal-gradient)" onPress={() => {}}>
        <Icon name="plus" size={28} color="white" />
      </TapCard>
      <div style={{ flex: 1 }}>
        <TapCard label="دعای عهد" padding="12px 16px" onPress={() => showToastMessage("کارت")}>
          <div style={{ display: "flex", alignItems: "center", justifyContent: "space-between" }}>
            <Text weight={700}>دعای عهد</Text>
            <IconButton icon="bookmark" size={22} label="نشان" onPress={() => showToastMessage("نشان")} />
          </div>
        </TapCard>
      </div>
    </Line>
  ),
  Collapse: () => (
    <Toggled>
      {(on, toggle) => (
        <>
          <LabelButton label="باز و بسته" onPress={toggle} />
          <Chevron open={on} />
          <Collapse open={on}>
            <Text>بخشی که باز و بسته می‌شود. {topics.join("، ")}</Text>
            <GradientButton label="دکمه‌ای در آن" />
          </Collapse>
        </>
      )}
    </Toggled>
  ),
  Fade: () => (
    <Toggled>
      {(on, toggle) => (
        <>
          <LabelButton label="پیدا و پنهان" onPress={toggle} />
          <Fade show={on}>
            <Text>این متن آرام پیدا می‌شود.</Text>
          </Fade>
        </>
      )}
    </Toggled>
  ),
  Disabled: () => (
    <Disabled when>
      <GradientButton label="بخشی از فرم که فعلاً بسته است" />
    </Disabled>
  ),
  Badge: () => (
    <Line gap={20}>
      <Badge count={7} />
      <Badge count={120} />
      <Badge count={12}>
        <IconButton icon="message" label="پیام‌ها" />
      </Badge>
      <Badge offset={[12, 10]}>
        <IconButton icon="settings" label="تنظیمات" />
      </Badge>
      <Badge count={0}>
        <ProfileIcon />
      </Badge>
    </Line>
  ),
  Ring: () => (
    <Line gap={16}>
      <Ring colors={["#25dbbd", "#8399fe"]} size={70} strokeWidth={6}>
        <Icon name="profile" />
      </Ring>
      <Ring colors={["#25dbbd", "#8399fe"]} size={70} strokeWidth={6} share={0.5} />
      <Ring colors={["#ec9538", "#f24759", "#8399fe"]} size={70} strokeWidth={8} share={0.8} />
      <Ring colors={["#25dbbd"]} size={70} strokeWidth={6} share={0} />
    </Line>
  ),
  Bubble: () => (
    <Line>
      <Bubble color="var(--accent-teal)" width={120} height={55}>
        <Text color="var(--dark-ink)">۱۲ نفر</Text>
      </Bubble>
      <Bubble color="var(--periwinkle)" width={120} height={55} side="top">
        <Text color="var(--dark-ink)">۱۲ نفر</Text>
      </Bubble>
    </Line>
  ),
  Countdown: () => (
    <Line gap={20}>
      <Countdown seconds={120} onEnd={() => showToastMessage("پایان")} />
      <Countdown seconds={3905} />
      <Countdown seconds={0} />
    </Line>
  ),
  Swatches: () => <Swatches />,
  Chevron: () => (
    <Line>
      {(["up", "down", "start", "end"] as const).map((direction) => (
        <Chevron key={direction} direction={direction} />
      ))}
      <Spinner />
    </Line>
  ),
  Icon: () => (
    <div
      style={{
        display: "grid",
        gridTemplateColumns: "repeat(6, minmax(0, 1fr))",
        gap: 10,
        fontSize: 7,
        direction: "ltr",
      }}
    >
      {Object.keys(iconSources).map((name) => (
        <div
          key={name}
          style={{ display: "grid", gridTemplateColumns: "100%", justifyItems: "center", overflow: "hidden" }}
        >
          <Icon name={name as IconName} />
          {name}
        </div>
      ))}
    </div>
  ),
};

/** The tools at the foot of a text, whose font one of them changes. */
function Tools() {
  const [font, chooseFont] = useStoredFont("kit");
  return (
    <>
      <p style={fontStyle(font)}>هشت‌پر از دو مربع ساخته می‌شود.</p>
      <ToolBar>
        <ToolButton icon="copy" label="کپی" onPress={() => showToastMessage("کپی شد")} />
        <FontTool onPress={chooseFont} />
        <ToolButton icon="download" label="دانلود" disabled />
      </ToolBar>
    </>
  );
}

function Chips() {
  const [chosen, setChosen] = useState(topics[1]);
  const looks = [
    { kind: "folder" },
    { kind: "filter" },
    { kind: "filter", compact: true },
    { kind: "card" },
  ] as const;
  return looks.map((look, place) => (
    <div key={place} style={{ display: "flex", flexWrap: "wrap", gap: 14, marginBottom: 20 }}>
      {[...topics, longTopic].map((topic) => (
        <Chip
          key={topic}
          {...look}
          icon={look.kind === "card" ? undefined : "folder"}
          trailing={look.kind === "filter" && <Badge count={topic.length} />}
          selected={topic === chosen}
          onPress={() => setChosen(topic)}
        >
          {topic}
        </Chip>
      ))}
    </div>
  ));
}

function Path() {
  const [folder, setFolder] = useState(topics[2]!);
  return (
    <ChipPath
      steps={topics.map((topic) => ({ id: topic, label: topic }))}
      selected={folder}
      onSelect={setFolder}
    />
  );
}

function Phone() {
  const [digits, setDigits] = useState("9121234567");
  return (
    <PhoneField
      value={digits}
      onChange={setDigits}
      countryCode="98"
      verified="9121234567"
      onVerify={() => showToastMessage("کد فرستاده شد")}
    />
  );
}

function Swatches() {
  const colors = ["#25dbbd", "#8399fe", "#ec9538", "#f24759"];
  const [chosen, setChosen] = useState(colors[0]);
  return (
    <Line gap={0}>
      {colors.map((color) => (
        <ColorSwatch
          key={color}
          color={color}
          label={color}
          selected={color === chosen}
          onPress={() => setChosen(color)}
        />
      ))}
    </Line>
  );
}
