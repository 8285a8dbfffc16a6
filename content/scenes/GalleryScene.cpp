/*
 * Lays out interface widgets in a table, one row for a kind of control and one column for a state,
 * with tabs that swap the table for one of the sample layouts. The page is disposable: a click on
 * a tab or on the language button changes `shown` or `arabic` and calls Build(), which destroys
 * the old page and makes a new one from these two values. While it is built, words go through
 * Word() to be translated, and an Arabic page is mirrored once it is complete. The table is a
 * scrolling list of rows, and Darken() works on whichever row was added last.
 */
#include "content/scenes/GalleryScene.h"

#include <array>
#include <functional>
#include <map>
#include <string>

#include "content/scenes/LayoutGallery.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/text/Localisation.h"
#include "engine/text/TextShaping.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ColourPicker.h"
#include "engine/ui/ScrollHandle.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Ui.h"

namespace Velmora {

using namespace Engine;

namespace {

// The order here is the order of the columns. AddStateNames() writes its headings from a list of
// its own, so a state that is added or moved here has to be added or moved there too.
constexpr std::array States = {ControlState::Normal, ControlState::Hover, ControlState::Pressed, ControlState::Disabled,
                               ControlState::Selected};
// The narrowest row is the name and five cells, 164 + 5 * 211 = 1219, with 24 on either side in
// the list. A control of 190 leaves 21 of its cell as the gap to the next one.
constexpr float NameWidth = 164, StateWidth = 211, ControlWidth = 190;

// The keys are the English words themselves, so they must match the texts handed to Word() letter
// for letter. The transparent std::less<> lets find() take a string_view without first making a
// string of it.
const std::map<std::string, std::string, std::less<>> Arabic = {{"Normal", "عادي"},
                                                                {"Hover", "تحويم"},
                                                                {"Pressed", "مضغوط"},
                                                                {"Disabled", "معطل"},
                                                                {"Selected", "محدد"},
                                                                {"Primary button", "زر رئيسي"},
                                                                {"Plain button", "زر عادي"},
                                                                {"Quiet button", "زر هادئ"},
                                                                {"Danger button", "زر خطر"},
                                                                {"Dark button", "زر داكن"},
                                                                {"Action key, lead", "مفتاح رئيسي"},
                                                                {"Action key", "مفتاح"},
                                                                {"Toggle, off", "مفتاح مغلق"},
                                                                {"Toggle, on", "مفتاح مفتوح"},
                                                                {"Slider", "شريط تمرير"},
                                                                {"Dropdown", "قائمة"},
                                                                {"Input field", "حقل إدخال"},
                                                                {"Tab", "تبويب"},
                                                                {"Card", "بطاقة"},
                                                                {"List row", "صف"},
                                                                {"Badge", "شارة"},
                                                                {"Scroll bar", "شريط التمرير"},
                                                                {"Progress", "تقدم"},
                                                                {"Colour", "لون"},
                                                                {"Button", "زر"},
                                                                {"Place", "وضع"},
                                                                {"Products", "منتجات"},
                                                                {"10x T-shirt", "10 قمصان"},
                                                                {"Stock: 20", "المخزون: 20"},
                                                                {"Cap", "قبعة"},
                                                                {"Lowest first", "الأقل أولا"},
                                                                {"Highest first", "الأعلى أولا"},
                                                                {"Newest first", "الأحدث أولا"},
                                                                {"New", "جديد"},
                                                                {"Price updated", "تم تحديث السعر"},
                                                                {"Level 5", "المستوى 5"},
                                                                {"Widgets", "عناصر الواجهة"},
                                                                {"Name a price", "اكتب سعرا"},
                                                                {"All", "الكل"},
                                                                {"Panel", "لوحة"},
                                                                {"Bar", "شريط"},
                                                                {"Rows", "صفوف"},
                                                                {"Pictures", "صور"},
                                                                {"Small panel", "لوحة صغيرة"},
                                                                {"Menus", "قوائم"}};

/// Puts a control into a state as the pointer would.
void Bring(Control& control, ControlState state) {
    // Normal matches none of the tests below, so such a control stays as it was built. No exit or
    // release is sent afterwards, which is why hovered and pressed controls keep their look.
    PointerEvent event;
    if (state == ControlState::Hover) control.OnPointerEnter(event);
    // The qualified name switches off virtual dispatch: the handling in Control runs, and an
    // override in the control's own class does not.
    if (state == ControlState::Pressed) control.Control::OnPointerDown(event);  // without moving a slider there
    if (state == ControlState::Disabled) control.SetInteractable(false);
    if (state == ControlState::Selected) control.SetSelected(true);
}

// Keeps the two choices, page and language, on an object that outlives the page, so that they
// carry over from one Build() to the next.
class Gallery : public Component {
public:
    void OnWake() override {
        // The ground is a child of the owner and not of the page. It is made once here and stays
        // when Build() throws the page away.
        BoxStyle ground;
        ground.fill = Theme::GetColour("surface");
        Ui::AddBox(Owner(), "ground", ground).Owner().Get<Rect>()->Fill();
        Build();
    }

private:
    // English mode and a word without a translation both end at Arabic.end(), so one test covers
    // them and the English text is shown. "Place" gives "Place" in English and its Arabic entry,
    // passed through ToVisual(), in Arabic; an unlisted word stays readable instead of failing.
    std::string Word(std::string_view english) const {
        const auto found = arabic ? Arabic.find(english) : Arabic.end();
        return found == Arabic.end() ? std::string(english) : TextShaping::ToVisual(found->second);
    }

    // Makes the page anew from `shown` and `arabic`. Whatever was changed by hand on the old page,
    // such as a picked colour, is lost, while the chosen product survives because LayoutGallery
    // keeps it on the owner.
    void Build() {
        // There is no page yet when OnWake() calls this for the first time.
        if (page) page->Destroy();
        page = Ui::AddObject(Owner(), "page");
        page->Get<Rect>()->Fill();
        AddHeader();
        // Tab 0 is the widget table, and tabs 1 to 6 are layouts 0 to 5. Tab 3, "Rows", for
        // example, asks for layout 2, which is AddBills().
        if (shown > 0) {
            auto& window = Ui::AddObject(*page, "window");
            // 68 is the height of the header, so the window starts below it. The scroll area in
            // BuildWidgets() uses the same number, and the three have to change together.
            window.Get<Rect>()->Fill(0, 68, 0, 0);
            Owner().Get<LayoutGallery>()->Build(window, shown - 1);
        } else {
            BuildWidgets();
        }
        // Comes last, when header and content are both in the tree that is handed over.
        if (arabic) Ui::Mirror(*page);
    }

    void BuildWidgets() {
        auto& scroll = Ui::AddScrollArea(*page, "scroll");
        scroll.Owner().Get<Rect>()->Fill(0, 68, 0, 0);
        // Has to be set before the first row is added: AddRow() puts its rows in here, and
        // Darken() looks here for the last one.
        list = scroll.content;
        auto& stack = *list->Get<Stack>();
        // Rows touch each other. The air between controls comes from rows that are higher than
        // what stands in them.
        stack.spacing = 0;
        stack.left = stack.right = 24;
        stack.top = stack.bottom = 8;
        AddStateNames();
        AddButtons();
        AddFields();
        AddCards();
        AddScrollBars();
        AddBadges();
        AddColours();
    }

    void AddHeader() {
        BoxStyle dark;
        dark.fill = Theme::GetColour("surfaceDark");
        auto& header = Ui::AddBox(*page, "header", dark).Owner();
        header.Get<Rect>()->Across(1, 68);
        auto& stack = header.Add<Stack>();
        stack.axis = Stack::Axis::Row;
        stack.across = Stack::Place::Middle;
        stack.left = stack.right = 24;
        // The title takes the spare width and so pushes the tabs and the language button to the
        // far end.
        Ui::AddLabel(header, "title", Word("Widgets"), 28, "textOnDark").Owner().Add<StackItem>().grow = 1;
        // Runs up to and including Count, for the widget table comes before the layouts: seven
        // tabs for six layouts. `Names` needs Count + 1 entries, and those after "All" must follow
        // the order of the table in LayoutGallery::Build().
        for (int i = 0; i <= LayoutGallery::Count; ++i) {
            constexpr std::array Names = {"All", "Panel", "Bar", "Rows", "Pictures", "Small panel", "Menus"};
            auto& tab = Ui::AddButton(header, "page " + std::to_string(i), ControlStyle::Tab, Word(Names[i]));
            tab.SetSelected(i == shown);
            // `i` is captured by value, as the loop is long over when the tab is clicked.
            tab.OnClick.Add(this, [this, i] {
                shown = i;
                Build();
            });
        }
        // Names the language that a click leads to, in that language's own script. It therefore
        // bypasses Word(), and the Arabic name is shaped right here.
        const auto other = arabic ? std::string("English") : TextShaping::ToVisual("العربية");
        auto& button = Ui::AddButton(header, "language", ControlStyle::Dark, other, "globe");
        button.OnClick.Add(this, [this] {
            arabic = !arabic;
            // Word() goes by `arabic` alone, but the sample layouts name entries of the text
            // tables. The language is therefore selected as well, and before Build() writes the
            // new page.
            Localisation::Select(arabic ? "ar" : "en");
            Build();
        });
    }

    // Starts a row with its name and returns it for the caller to fill. The name has a fixed width
    // so that the cells of different rows begin at the same place, and its label is called "name"
    // because Darken() and AddBadges() look it up by that.
    SceneObject& AddRow(std::string_view name, float height) {
        auto& row = Ui::Row(*list, std::string(name), 0);
        row.Get<Rect>()->Sized(0, height);
        Ui::AddLabel(row, "name", Word(name), 18).Owner().Get<Rect>()->Sized(NameWidth, 0);
        return row;
    }

    /// A row with one control for each state. `add` returns none where a control has no such state.
    void AddStates(std::string_view name, float height,
                   const std::function<Control*(SceneObject& cell, ControlState state)>& add) {
        // `add` is called once for each state, with a cell of its own, and the state is applied
        // after it returns, on top of the sizes and texts it has set. It is not kept beyond this
        // call, so callers may capture their parameters by reference.
        auto& row = AddRow(name, height);
        for (const auto state : States) {
            auto& cell = Ui::Row(row, "cell", 0);
            cell.Get<Rect>()->Sized(StateWidth, height);
            // Cells grow evenly, as the headings in AddStateNames() do. If only one of them grew,
            // the headings would drift away from their columns in a wide window.
            cell.Add<StackItem>().grow = 1;
            if (auto* control = add(cell, state)) {
                Bring(*control, state);
            } else {
                // The cell is there either way, so a missing state leaves a dash and does not
                // shift the columns after it.
                Ui::AddLabel(cell, "none", "-", 18, "textMuted");
            }
        }
    }

    void AddStateNames() {
        // The empty name still takes up NameWidth, which puts the first heading above the first
        // cell.
        auto& row = AddRow("", 40);
        for (const auto* name : {"Normal", "Hover", "Pressed", "Disabled", "Selected"}) {
            auto& label = Ui::AddLabel(row, name, Word(name), 18, "textMuted").Owner();
            label.Get<Rect>()->Sized(StateWidth, 0);
            label.Add<StackItem>().grow = 1;
        }
    }

    // Without `canBeChosen` the Selected cell gets no button, and AddStates() writes a dash there.
    void AddButtonRow(std::string_view name, ControlStyle style, std::string_view icon, float height,
                      std::string_view text, bool canBeChosen = false) {
        AddStates(name, height, [&](SceneObject& cell, ControlState state) -> Control* {
            if (state == ControlState::Selected && !canBeChosen) return nullptr;
            // Only the Action style swaps its icon when disabled. The "Action key" row thus shows
            // "place" three times, then "lock", then a dash, while ActionLead keeps "place" in its
            // disabled cell.
            const bool locked = style == ControlStyle::Action && state == ControlState::Disabled;
            return &Ui::AddButton(cell, "button", style, Word(text), locked ? "lock" : icon);
        });
    }

    void AddButtons() {
        AddButtonRow("Primary button", ControlStyle::Primary, "check", 76, "Button");
        AddButtonRow("Plain button", ControlStyle::Plain, "tag", 76, "Button", true);
        AddButtonRow("Quiet button", ControlStyle::Quiet, "tag", 76, "Button");
        AddButtonRow("Danger button", ControlStyle::Danger, "close", 76, "Button");
        AddButtonRow("Dark button", ControlStyle::Dark, "tag", 84, "Button", true);
        // Applies to the "Dark button" row just above, as the call after the tabs applies to the
        // tabs. The two rows of action keys between them stay on the light ground.
        Darken("surfaceDarkRaised");
        AddButtonRow("Action key, lead", ControlStyle::ActionLead, "place", 148, "Place");
        AddButtonRow("Action key", ControlStyle::Action, "place", 112, "Place");
        AddButtonRow("Tab", ControlStyle::Tab, "", 64, "Products", true);
        Darken("surfaceDark");
    }

    /// Puts the last row on dark cloth.
    void Darken(std::string_view colour) {
        // Takes the last child of the list, so the call must directly follow the row it is meant
        // for.
        auto& row = list->Child(list->ChildCount() - 1);
        auto& cloth = row.Add<Box>();
        cloth.style.fill = Theme::GetColour(colour);
        cloth.style.radius = Theme::GetSize("radius.card");
        row.Find("name")->Get<Label>()->colour = Theme::GetColour("textOnDark");
        auto& stack = *row.Get<Stack>();
        // The cloth needs a margin on the left, and the name gives up the same 12: 12 + 152 is
        // again 164, so the cells stay in line with those of the other rows.
        stack.left = 12;
        row.Find("name")->Get<Rect>()->size.x -= 12;
    }

    void AddFields() {
        // `on` is the toggle's own value, and Bring() adds the state of the column to it. That is
        // why there are two rows, each with all five states.
        for (const bool on : {false, true}) {
            AddStates(on ? "Toggle, on" : "Toggle, off", 64,
                      [on](SceneObject& cell, ControlState) { return &Ui::AddToggle(cell, "toggle", on); });
        }
        AddStates("Slider", 64, [](SceneObject& cell, ControlState) {
            auto& slider = Ui::AddSlider(cell, "slider");
            // Only the width is set here and in the two rows below; the height stays as the Ui
            // function made it.
            slider.Owner().Get<Rect>()->size.x = ControlWidth;
            slider.SetQuietly(0.6f);
            return &slider;
        });
        AddStates("Dropdown", 68, [this](SceneObject& cell, ControlState) {
            auto& dropdown =
                Ui::AddDropdown(cell, "dropdown", {Word("Lowest first"), Word("Highest first"), Word("Newest first")});
            dropdown.Owner().Get<Rect>()->size.x = ControlWidth;
            return &dropdown;
        });
        AddStates("Input field", 68, [this](SceneObject& cell, ControlState state) {
            auto& field = Ui::AddInputField(cell, "field", Word("Name a price"));
            field.Owner().Get<Rect>()->size.x = ControlWidth;
            // The hover cell stays empty, so the row shows the field both with its opening words
            // and with a price typed in.
            if (state != ControlState::Hover) field.SetTextQuietly("$39,90");
            return &field;
        });
    }

    void AddCards() {
        AddStates("Card", 128, [this](SceneObject& cell, ControlState) {
            auto& card = Ui::AddButton(cell, "card", ControlStyle::Card, "");
            // 112 in a row of 128 leaves 8 above and below. The width of 198 leaves 13 of the
            // narrowest cell between two cards.
            card.Owner().Get<Rect>()->Sized(ControlWidth + 8, 112);
            auto& stack = *card.Owner().Get<Stack>();
            stack.left = stack.right = 8;
            stack.spacing = 6;
            Ui::AddIcon(card.Owner(), "picture", "garment-tshirt", 72).colour = Colour::FromHex("#F8B43F");
            // The three lines are wrapped in a column so that they count as a single item in the
            // card's stack, beside the picture.
            auto& words = Ui::Column(card.Owner(), "words", 0);
            Ui::AddLabel(words, "name", Word("10x T-shirt"), 17);
            Ui::AddLabel(words, "price", "$ 90", 22);
            Ui::AddLabel(words, "stock", Word("Stock: 20"), 16, "textMuted");
            return &card;
        });
        AddStates("List row", 80, [this](SceneObject& cell, ControlState) {
            auto& row = Ui::AddButton(cell, "row", ControlStyle::Row, "");
            row.Owner().Get<Rect>()->Sized(ControlWidth + 8, 64);
            Ui::AddIcon(row.Owner(), "picture", "garment-cap", 44).colour = Colour::FromHex("#D0503E");
            // The name grows and so moves the price to the end of the row.
            Ui::AddLabel(row.Owner(), "name", Word("Cap")).Owner().Add<StackItem>().grow = 1;
            Ui::AddLabel(row.Owner(), "price", "$9,00");
            return &row;
        });
    }

    void AddScrollBars() {
        AddStates("Scroll bar", 44, [](SceneObject& cell, ControlState) {
            BoxStyle groove;
            groove.fill = Theme::GetColour("surfaceSunken");
            // Half the height of 14, which makes the ends fully round.
            groove.radius = 7;
            auto& bar = Ui::AddBox(cell, "bar", groove).Owner();
            bar.Get<Rect>()->Sized(ControlWidth, 14);
            auto& handle = Ui::AddBox(bar, "handle", groove).Owner();
            // Covers 20 to 100 of the groove's 190, so some groove can be seen on both sides.
            handle.Get<Rect>()->At({0, 0.5f}, {20, 0}).Sized(80, 14);
            // The handle is the control here, not the groove: returning it makes Bring() act on
            // the handle.
            return &handle.Add<ScrollHandle>();
        });
    }

    void AddBadges() {
        auto& badges = AddRow("Badge", 64);
        // The spacing also falls between the name and the first badge. The name is therefore made
        // narrower by as much, 150 + 14 = 164, and the badges start where the cells of other rows
        // do. The next row does the same with 24.
        badges.Get<Stack>()->spacing = 14;
        badges.Find("name")->Get<Rect>()->size.x -= 14;
        Ui::AddBadge(badges, "count", "4", "surfaceDark", "textOnDark");
        Ui::AddBadge(badges, "alert", "3", "danger", "textOnDark");
        Ui::AddBadge(badges, "new", Word("New"), "accent", "text");
        Ui::AddBadge(badges, "good", Word("Price updated"), "positiveSoft", "positive", "check");
        Ui::AddBadge(badges, "lock", Word("Level 5"), "surfaceDark", "textOnDark", "lock");

        auto& progress = AddRow("Progress", 72);
        progress.Get<Stack>()->spacing = 24;
        progress.Find("name")->Get<Rect>()->size.x -= 24;
        // Both bars and the ring below show the same fraction, so their filled parts can be
        // compared.
        Ui::AddProgress(progress, "bar", 0.62f);
        Ui::AddProgress(progress, "experience", 0.62f, "accent");
        auto& ring = Ui::AddObject(progress, "ring").Add<Ring>();
        ring.Owner().Get<Rect>()->Sized(52, 52);
        ring.colour = Theme::GetColour("positive");
        ring.track = Theme::GetColour("line");
        ring.fillAmount = 0.62f;
        auto& stitches = Ui::AddObject(progress, "stitches").Add<Stitches>();
        stitches.colour = Theme::GetColour("accent");
        stitches.Owner().Get<Rect>()->Sized(180, 3);
    }

    void AddColours() {
        auto& row = AddRow("Colour", 264);
        for (const bool usable : {true, false}) {
            auto& picker = Ui::AddColourPicker(row, usable ? "picker" : "disabled");
            picker.SetQuietly(Colour::FromHex("#EDB445"));
            if (usable) continue;
            // The picker's parts are controls of their own, so they are found by name and disabled
            // one by one. Renaming a part in the picker would break this lookup.
            for (const auto* part : {"tones", "hues"})
                picker.Owner().Find(part)->Get<Control>()->SetInteractable(false);
        }
        row.Get<Stack>()->spacing = 40;
    }

    // The root of everything Build() replaces. It is empty until the first call.
    Ref<SceneObject> page;
    // The content of the scroll area, set by BuildWidgets(). It belongs to the page and goes with
    // it, so it is of use only while the widget table is being built.
    Ref<SceneObject> list;
    bool arabic = false;
    int shown = 0;  // the widgets, then the layouts
};

}  // namespace

// LayoutGallery has to sit on the same object as Gallery, which fetches it from its owner as soon
// as a layout tab is chosen.
void BuildGallery(Scene& scene) {
    auto& object = scene.Add("gallery");
    object.Add<Canvas>();
    object.Add<LayoutGallery>();
    object.Add<Gallery>();
}

}  // namespace Velmora
