/*
 * Builds the survival book: two page canvases in world space, and a flat canvas beside them for
 * the buttons that close the book and stop crafting. AddBook creates the SurvivalBookUI and its
 * panel first, then lets BookMaker fill the pages. A chapter is a button on the menu page joined
 * to a column on the content page, and that column holds a scrolling list. The entries of the
 * lists come from three templates which share the card made by BuildEntry and differ in the slot
 * component that is connected to it.
 */
#include "content/camp/BookScreen.h"

#include "content/camp/PackParts.h"
#include "content/camp/held/Held.h"
#include "content/screens/ActionKeyMaker.h"
#include "content/screens/ScreenParts.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/Building/PlaceableDatabase.h"
#include "framework/SceneHelpers/ChildOfConstraint.h"
#include "framework/UISystem/Gameplay/Crafting/CraftingSlotUI.h"
#include "framework/UISystem/Gameplay/Crafting/CraftingUI.h"
#include "framework/UISystem/Gameplay/Crafting/RequirementUI.h"
#include "framework/UISystem/Gameplay/SurvivalBook/BookBuildableUI.h"
#include "framework/UISystem/Gameplay/SurvivalBook/BookCategoryUI.h"
#include "framework/UISystem/Gameplay/SurvivalBook/BuildableSlotUI.h"
#include "framework/UISystem/Gameplay/SurvivalBook/CustomBuildingSlotUI.h"
#include "framework/UISystem/Gameplay/SurvivalBook/SurvivalBookUI.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/UISystem/SelectableGroupUI.h"
#include "store/UI/KeyboardUI/BoundKey.h"
#include "store/UI/KeyboardUI/KeyCap.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"
#include "store/UI/KeyboardUI/PartsForDevice.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Image;
using Engine::KeyCode;
using Engine::Label;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;
using namespace Trekmont::UISystem;

/// A white card: a picture, two lines, and what is needed at the end.
struct Entry {
    // These point at objects that BuildEntry has just added to the card. An Entry is a short-lived
    // bundle for wiring: the templates hand its parts to a slot and then drop it.
    Image& picture;
    Label& name;
    Label& description;
    std::vector<Engine::Ref<RequirementUI>> needs;
};

// Lays the card out as one row: the picture, the name above the description, then the materials.
// Texts and icons stay empty here, so a template has to connect the returned parts to its slot or
// fill them in itself.
Entry BuildEntry(SceneObject& object) {
    // The four columns are made in advance, whatever the entry needs. A piece or recipe with a
    // fifth material would have no place on the card to show it.
    constexpr int MostMaterials = 4;
    object.Require<Rect>().Sized(0, 118);
    object.Add<Engine::Box>();
    object.Add<Engine::Mask>();
    auto& row = Ui::Row(object, "row", 12);
    row.Get<Rect>()->Fill(12, 8, 16, 8);
    row.Get<Stack>()->across = Stack::Place::Middle;
    auto& picture = Ui::AddObject(row, "picture").Add<Image>();
    picture.takesPointer = false;
    picture.Owner().Get<Rect>()->Sized(96, 96);
    auto& lines = Ui::Column(row, "lines", 2);
    // The lines are the one part of the row that grows, so they take the width which the picture
    // and the materials leave over.
    lines.Add<StackItem>().grow = 1;
    lines.Get<Stack>()->fits = true;
    auto& name = Ui::AddLabel(lines, "name", "", 23);
    auto& description = Ui::AddLabel(lines, "description", "", 17, "textMuted", false);
    // Long texts may shrink from 23 or 17 down to 14. The description may also break into several
    // lines, the name may not.
    for (auto* label : {&name, &description}) label->smallestSize = 14;
    description.wraps = true;

    Entry entry{picture, name, description, {}};
    for (int i = 0; i < MostMaterials; ++i) {
        auto& need = Ui::Column(row, "need", 2);
        need.Get<Rect>()->Sized(42, 60);
        need.Get<Stack>()->across = Stack::Place::Middle;
        auto& material = need.Add<RequirementUI>();
        material.m_HasEnoughColor = Theme::GetColour("text");
        material.m_NotEnoughColor = Theme::GetColour("danger");
        material.m_Icon = Ui::AddIcon(need, "icon", "", 34, "textOnDark");
        material.m_Amount = Ui::AddLabel(need, "amount", "", 17);
        // The needs are kept in the order in which their columns stand in the row.
        entry.needs.emplace_back(material);
    }
    return entry;
}

// Slot can be any component that has a style and m_PointerEnterAudio. As the templates all come
// through here, pieces, recipes and the own house share one look and one hover sound.
template <class Slot>
Slot& AddEntrySlot(SceneObject& entry) {
    auto& slot = entry.Add<Slot>();
    slot.style = ControlStyle::Card;
    slot.m_PointerEnterAudio = ScreenParts::HoverSound();
    return slot;
}

// BuildEntry has to come first, because the slot is given references to the parts it makes. The
// card itself names no piece, which is why one template can serve them all.
const Engine::Template PieceTemplate("BookPiece", [](SceneObject& object) {
    const auto entry = BuildEntry(object);
    auto& slot = AddEntrySlot<BuildableSlotUI>(object);
    slot.m_BuildableIcon = entry.picture;
    slot.m_BuildableName = entry.name;
    slot.m_BuildableDescription = entry.description;
    slot.m_Requirements = entry.needs;
    // The same colour that BuildEntry gives to a material of which there is enough.
    slot.m_RequirementsColor = Theme::GetColour("text");
});

/// A player may look for a house among the things of a camp, so it is listed there, too.
const Engine::Template OwnHouseTemplate("BookOwnHouse", [](SceneObject& object) {
    object.name = "build own house";
    const auto entry = BuildEntry(object);
    // Picture and texts are set here once, since this slot, unlike the other two, is handed none
    // of the card's parts.
    entry.picture.icon = "home";
    entry.picture.colour = Theme::GetColour("accentEdge");
    entry.name.SetText({"General1", "Own house"});
    entry.description.SetText({"General1", "Own house text"});
    // BuildEntry makes the material columns in any case. Nothing would fill them for this entry,
    // so they are switched off.
    for (const auto& need : entry.needs) need->Owner().SetActive(false);
    AddEntrySlot<CustomBuildingSlotUI>(object);
});

const Engine::Template RecipeTemplate("BookRecipe", [](SceneObject& object) {
    const auto entry = BuildEntry(object);
    auto& slot = AddEntrySlot<CraftingSlotUI>(object);
    slot.m_ItemIcon = entry.picture;
    slot.m_ItemName = entry.name;
    slot.m_ItemDescription = entry.description;
    slot.m_Requirements = entry.needs;
    // Progress is added to the card itself and not to its row. Of the three templates, this is the
    // one that has it.
    slot.m_Progress = PackParts::AddRecipeProgress(object);
});

// Keeps the two pages at hand while AddBook adds chapters. The column shows things in the order in
// which they were added, so the order of the calls is the order on the page. The maker can go once
// AddBook returns: what it built belongs to the scene.
class BookMaker {
public:
    // Heading, frame and chapters are children of one column, and that column also carries the
    // group which selects among them. The group has to exist before AddLeafing connects its
    // buttons to it.
    BookMaker(SceneObject& menuPage, SceneObject& contentPage) : right(contentPage) {
        chapters = Ui::Column(menuPage, "chapters", 8);
        chapters->Get<Rect>()->Fill(60, 34, 60, 28);
        PackParts::AddText(*chapters, "Build", 36, "text").Owner().Get<Rect>()->Sized(0, 62);
        menu = chapters->Add<SelectableGroupUI>();
        menu->m_SelectAudio = {"fold"};
        menu->m_SelectionFrame = AddFrame(*chapters);
    }

    /// Keys to leaf through the chapters.
    void AddLeafing() {
        auto& row = Ui::Row(*chapters, "leafing", 8);
        row.Get<Rect>()->Sized(0, 48);
        chapters->Add<PartsForDevice>().forKeys = {row};  // a finger taps the chapter itself
        // The return type is written out because a plain lambda would return the event by value,
        // and Add would then not reach the button's own event.
        const auto add = [&](const char* name, const char* icon, KeyCode key) -> Engine::Event<>& {
            auto& button = Ui::AddButton(row, name, ControlStyle::Quiet, "", icon);
            button.Owner().Add<StackItem>().grow = 1;
            button.key = key;
            KeyCap::Add(button.Owner()).buttons = {button};
            return button.OnClick;
        };
        // Connected to the group and not to a certain chapter, so the keys needn't change when
        // chapters are added.
        add("previous chapter", "up", KeyCode::Q).Add(menu.Get(), &SelectableGroupUI::SelectPreviousSelectable);
        add("next chapter", "down", KeyCode::E).Add(menu.Get(), &SelectableGroupUI::SelectNextSelectable);
    }

    // The category decides what is listed, the name is just the title: the house chapter takes its
    // category from a constant of the PlaceableDatabase. The component is returned so that the
    // caller can add entries of its own.
    BookBuildableUI& AddPieces(const char* name, const char* icon, const char* category) {
        auto& pieces = AddChapter(name, icon).Add<BookBuildableUI>();
        pieces.m_BuildableCategory = category;
        pieces.m_Template = PieceTemplate;
        // Entries belong in the scroll area's content. AddBook also uses this field to put the own
        // house there, so it has to be set before AddPieces returns.
        pieces.m_TemplateSpawnRect = AddList(pieces.Owner());
        return pieces;
    }
    // Crafting shares the panel of the whole book, so that panel must exist before this is called.
    void AddRecipes(PanelUI& pages) {
        auto& recipes = AddChapter("By hand", "hand").Add<CraftingUI>();
        recipes.m_CraftingPanel = pages;
        recipes.m_Template = RecipeTemplate;
        recipes.m_TemplateSpawnRect = AddList(recipes.Owner());
        // Below the book: its pages can't be touched meanwhile.
        recipes.m_CancelBtn = PackParts::AddButton(pages.Owner(), ControlStyle::Dark, "Cancel", "close");
        recipes.m_CancelBtn->Owner().name = "stop making";
        recipes.m_CancelBtn->Owner().Get<Rect>()->At({0.5f, 0}, {0, 4}).Sized(220, 48);
    }

private:
    static SceneObject& AddFrame(SceneObject& menu) {
        auto& frame =
            Ui::AddBox(menu, "chosen",
                       {.fill = {0, 0, 0, 0}, .radius = 16, .border = Theme::GetColour("accent"), .borderWidth = 3});
        // The frame lies over the chosen chapter and would otherwise catch the clicks meant for
        // it.
        frame.takesPointer = false;
        // Without this the column would give the frame a place of its own, and a gap would open
        // between the chapters.
        frame.Owner().Add<StackItem>().ignored = true;
        return frame.Owner();
    }

    // Makes both halves of a chapter and joins them through m_CorrepondingContent. The content is
    // returned, so the caller can add the component that fills it.
    SceneObject& AddChapter(const char* name, const char* icon) {
        auto& button = PackParts::AddButton(*chapters, ControlStyle::Quiet, name, icon);
        // The prefix tells the button apart from the content column, which bears the plain name.
        button.Owner().name = std::string("chapter ") + name;
        button.Owner().Get<Rect>()->Sized(0, 66);
        button.Owner().Get<Stack>()->along = Stack::Place::Start;
        button.Owner().Get<Stack>()->left = 20;
        auto& content = Ui::Column(*right, name, 10);
        content.Get<Rect>()->Fill(24, 18, 12, 18);
        auto& chapter = button.Owner().Add<BookCategoryUI>();
        chapter.m_CategoryNameText = Ui::LabelOf(button);
        chapter.m_CategoryNameText->bold = false;
        chapter.m_SelectedFontSize = 22;
        chapter.m_SelectedTextColor = Theme::GetColour("selected");
        chapter.m_CorrepondingContent = content;
        return content;
    }
    // Returns the inner content of the scroll area, not the place around it. What is added to the
    // place instead would not scroll with the rest.
    static SceneObject& AddList(SceneObject& content) {
        auto& place = Ui::AddObject(content, "entries");
        place.Add<StackItem>().grow = 1;
        auto& entries = *Ui::AddScrollArea(place, "list").content;
        entries.Get<Stack>()->spacing = 10;
        entries.Get<Stack>()->right = 18;  // clear of the bar
        return entries;
    }

    Engine::Ref<SceneObject> right, chapters;
    Engine::Ref<SelectableGroupUI> menu;
};

/// Returns the paper to write on.
SceneObject& AddPageCanvas(SceneObject& book, const char* name, Engine::Ref<Trekmont::ChildOfConstraint>& follows) {
    auto& object = ScreenParts::AddCanvas(book, name, 18);
    auto& canvas = *object.Get<Engine::Canvas>();
    // Size and scale both come from Held::BookPage, so the page keeps to the measures of the book
    // in his hands.
    canvas.space = Engine::Canvas::Space::World;
    canvas.worldSize = Held::BookPage::Size;
    canvas.worldScale = Held::BookPage::Unit;
    canvas.inHands = true;
    // Handed back through the parameter: the caller passes a field of SurvivalBookUI. Nothing is
    // set here about what the page has to follow.
    follows = object.Add<Trekmont::ChildOfConstraint>();
    auto& paper = Ui::AddBox(object, "paper", {.fill = Theme::GetColour("surface"), .radius = 6}).Owner();
    paper.Get<Rect>()->Fill();
    return paper;
}

}  // namespace

// The order matters: the panel comes before HideWhileShown and AddRecipes, which both use it, and
// the camp's list before the own house is copied into it.
void AddBook(SceneObject& screen, SceneObject& hud) {
    auto& object = screen.AddChild("book");
    auto& book = object.Add<SurvivalBookUI>();
    auto& root = Ui::AddObject(ScreenParts::AddCanvas(object, "beside the book", 20), "root");
    root.Get<Rect>()->Fill();
    root.Add<Engine::CanvasGroup>().alpha = 0;
    book.m_Pages = root.Add<PanelUI>();
    ScreenParts::HideWhileShown(hud, *book.m_Pages);
    // C++ doesn't fix which of the two pages is made first. That does no harm, as neither call
    // uses what the other one returns or sets.
    BookMaker make(AddPageCanvas(object, "book menu", book.m_MenuCanvas),
                   AddPageCanvas(object, "book content", book.m_ContentCanvas));
    make.AddPieces("House", "home", Trekmont::PlaceableDatabase::k_CustomBuildingCategoryName);
    auto& camp = make.AddPieces("Camp", "fire", "Camp");
    // The own house has another slot type than the pieces made from m_Template, so it is copied
    // into the list by hand and registered as a custom slot.
    camp.m_CustomSlots = {Ui::AddCopy(*camp.m_TemplateSpawnRect, OwnHouseTemplate).Get<CustomBuildingSlotUI>()};
    make.AddRecipes(*book.m_Pages);
    make.AddLeafing();

    book.m_Close = ScreenParts::AddIconButton(ScreenParts::AddPage(root), "close book", "close");
    book.m_Close->Owner().Get<Rect>()->At({1, 1}, {-24, -20});
    book.m_Close->key = KeyCode::Escape;
    // The button on the HUD that opens the book is made for the same input, so one key both opens
    // and closes it. Escape closes it as well.
    BoundKey::Bind(*book.m_Close, Inputs::InputKeyType::Book, true);
    book.m_Open = ActionKeyMaker::AddAtSide(hud, {"Book", "book"}, Inputs::InputKeyType::Book, 184).button;
}

}  // namespace Velmora
