/*
 * Builds four town pages: the choice of a character, the choice of a partner, a general yes or no
 * question and the naming of the dog. Each builder gets a menu component and a page from
 * TownPages::AddOver, lays out the page and stores the parts that the component needs. The
 * character cards come from a template, so their parts are collected in a
 * CharacterSelectionTemplate on each card. The two small dialogs share AddSmallPanel and
 * AddQuestionText. The builders depend on nothing but the screen they are given.
 */
#include "content/screens/PlayerScreens.h"

#include "content/screens/Answer.h"
#include "content/screens/FaceCards.h"
#include "content/screens/TownPages.h"
#include "content/screens/WindowParts.h"
#include "engine/scene/Template.h"
#include "engine/ui/LongList.h"
#include "engine/ui/Ui.h"
#include "legacy/Game/Pets/SelectPetNameUI.h"
#include "legacy/Game/Player/CharacterSelectionMenuUI.h"
#include "legacy/Game/Player/CharacterSelectionTemplate.h"
#include "legacy/Game/Player/WifeSelectionMenuUI.h"
#include "legacy/Game/UI/QuestionUI.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Stack;
using Engine::StackItem;
using Engine::Theme;
using Engine::Ui;

constexpr int OverOtherPages = 21;

Engine::Wording Text(const char* entry) { return {"PlayerTable", entry}; }

// --- who the player is --------------------------------------------------------------------------------------------

constexpr float CardWidth = 293, CardHeight = 580, Portrait = 246, Margin = 20;

// Returns the fill of the bar for the card to set; the 0.5 is only a start value. The entry names
// the row and is also the key of its word in the PlayerTable.
Engine::Box& AddTrait(SceneObject& column, const char* entry, const char* icon) {
    auto& row = Ui::Row(column, entry, 10);
    row.Get<Rect>()->Sized(0, 28);
    row.Get<Stack>()->across = Stack::Place::Middle;
    Ui::AddIcon(row, "icon", icon, 22, "textMuted");
    auto& word = Ui::AddLabel(row, "word", Text(entry), 17, "textMuted", false);
    // Words too long for the fixed width of 72 shrink to 13 at most, so that the bars of all rows
    // begin at the same place.
    word.smallestSize = 13;
    word.Owner().Get<Rect>()->Sized(72, 24);
    auto& bar = Ui::AddProgress(row, "bar", 0.5f, "selected");
    bar.Owner().Parent()->Get<Rect>()->Sized(0, 9);
    // The track has no width of its own and takes what is left. If the button is as wide as the
    // card, that is 293 - 40 for the margins - 22 - 72 - 2 * 10 = 139.
    bar.Owner().Parent()->Require<StackItem>().grow = 1;
    return bar;
}

// The card has two layers: a button over the whole card, with portrait and words inside it, and
// the choose button as a child of the cell. Everything inside the first one is placed by hand,
// past the button's own stack.
const Engine::Template CharacterCard("CharacterCard", [](SceneObject& cell) {
    auto& parts = cell.Add<Hollwick::CharacterSelectionTemplate>();
    auto& button = WindowParts::BuildCard(cell);
    cell.Get<Rect>()->Sized(CardWidth, CardHeight);
    parts.card = button;

    // Makes a part that spans the button's width between a distance from its top and one from its
    // bottom. Since it is stretched, a size.x set afterwards is a difference from that width: -10
    // means 5 less on either side.
    const auto part = [&button](const char* name, float top, float bottom) -> SceneObject& {
        auto& object = Ui::AddObject(button.Owner(), name);
        object.Get<Rect>()->Fill(0, top, 0, bottom);
        object.Add<StackItem>().ignored = true;
        return object;
    };
    // On a card 580 high the bottom distance is 580 - 246 = 334, so the ground runs from 5 to 246,
    // which is 241 high. The sprite of 236 stands on its lower edge and leaves 5 free above.
    auto& ground = part("ground", 5, CardHeight - Portrait).Add<Engine::Box>();
    ground.Owner().Get<Rect>()->size.x = -10;
    ground.takesPointer = false;
    ground.style.radius = Theme::GetSize("radius.card") - 4;
    parts.ground = ground;
    auto& sprite = Ui::AddObject(ground.Owner(), "sprite").Add<Engine::Image>();
    sprite.takesPointer = false;
    sprite.Owner().Get<Rect>()->At({0.5f, 0}).Sized(236, 236);
    parts.sprite = sprite;

    // Runs from 260 down to 88 above the bottom, 232 in all. The name of 56, four traits of 28 and
    // four gaps of 10 need 208, so a fifth trait wouldn't fit. The 88 also clears the choose
    // button, which ends 20 + 56 = 76 above the bottom.
    auto& words = part("words", Portrait + 14, 88);
    words.Get<Rect>()->size.x = -2 * Margin;
    auto& column = Ui::Column(words, "column", 10);
    column.Get<Rect>()->Fill();
    // Label and input field fill the same place, one over the other, so only one of them should
    // show at a time.
    auto& name = Ui::AddObject(column, "name");
    name.Get<Rect>()->Sized(0, 56);
    parts.playerName = Ui::AddLabel(name, "text", "", 24);
    parts.playerName->Owner().Get<Rect>()->Fill();
    auto& field = Ui::AddInputField(name, "player name");
    field.characterLimit = 14;
    field.Owner().Get<Rect>()->Fill(-4, 0, -4, 0);
    Ui::AddIcon(field.Owner(), "pencil", "pencil", 22, "textMuted").Owner().Get<Rect>()->At({1, 0.5f}, {-14, 0});
    parts.inputField = field;
    parts.moneySlider = AddTrait(column, "Money", "coin");
    parts.speedSlider = AddTrait(column, "Speed", "run");
    parts.tradeSlider = AddTrait(column, "Trade", "tag");
    parts.luckSlider = AddTrait(column, "Luck", "luck");

    auto& choose = Ui::AddButton(cell, "choose character", ControlStyle::Plain, Text("Choose"));
    // Across stretches the button over the cell, so the negative size.x leaves the margin of 20 on
    // both sides.
    choose.Owner().Get<Rect>()->Across(0, 56, 20).size.x = -2 * Margin;
    ScreenParts::AddClickSound(choose);
    parts.nextButton = choose;
});

void AddPartnerScreen(SceneObject& screen) {
    // This page gets a higher order than the default, as it may come up while another page is
    // open.
    const auto [menu, page] = TownPages::AddOver<Hollwick::WifeSelectionMenuUI>(screen, "partners", OverOtherPages);
    menu.page->Get<Engine::Box>()->style.fill = Theme::GetColour("surfaceDark");
    auto& title = Ui::AddLabel(page, "title", Text("Who lives with you"), 42, "textOnDark");
    title.align = Engine::Align::Centre;
    title.Owner().Get<Rect>()->Across(1, 60, 24);
    auto& people = Ui::AddObject(page, "people");
    // The shift of 10 to the right makes up for the space kept for the scroll bar, so that the
    // faces themselves look centred.
    people.Get<Rect>()->At({0.5f, 0}, {10, 90}).Sized(980, 540);  // at its right is room for a scroll bar
    menu.people = AddFaceCards(people, "partner list");
    auto& alone = Ui::AddButton(page, "live alone", ControlStyle::Dark, Text("I live alone"));
    alone.Owner().Get<Rect>()->At({0.5f, 0}, {0, 24}).Sized(320, 60);
    ScreenParts::AddClickSound(alone);
    menu.aloneButton = alone;
}

void AddCharacterScreen(SceneObject& screen) {
    const auto [menu, page] = TownPages::AddOver<Hollwick::CharacterSelectionMenuUI>(screen, "characters");
    auto& title = Ui::AddLabel(page, "title", Text("Who are you"), 42, "textOnDark");
    title.align = Engine::Align::Centre;
    title.Owner().Get<Rect>()->Across(1, 60, 24);
    auto& cards = Ui::Row(page, "cards", 20);
    cards.Get<Rect>()->At({0.5f, 0}, {0, 36}).Sized(0, CardHeight);
    // The row starts 0 wide and grows with the cards spawned into it, staying centred: three of
    // them would take 3 * 293 + 2 * 20 = 919.
    cards.Get<Stack>()->fits = true;
    menu.m_SpawnRoot = cards;
    // The menu keeps a pointer, which is fine because the template is a constant of this file and
    // lives as long as the program.
    menu.m_MapSelectionTemplate = &CharacterCard;
}

// --- questions ----------------------------------------------------------------------------------------------------

SceneObject& AddSmallPanel(SceneObject& page, const char* name) {
    auto& panel = Ui::AddPanel(page, name).Owner();
    panel.Get<Rect>()->Sized(560, 248);
    auto& column = Ui::Column(panel, "column", 20);
    // The caller gets this column and not the panel. Of the 248 in height 188 remain inside the
    // margins; with a row of 72 and the gap of 20, the question has 96 left.
    column.Get<Rect>()->Fill(32, 28, 32, 32);
    return column;
}

Engine::Label& AddQuestionText(SceneObject& column) {
    auto& text = Ui::AddLabel(column, "question", "", 28, "textOnDark");
    text.align = Engine::Align::Centre;
    text.wraps = true;
    text.smallestSize = 20;
    // The text takes all the height that the row of answers leaves, and shrinks from 28 to 20
    // before it runs out of room.
    text.Owner().Add<StackItem>().grow = 1;
    return text;
}

Engine::Button& AddAnswer(SceneObject& row, const char* name, ControlStyle style, const Engine::Wording& text) {
    auto& button = Ui::AddButton(row, name, style, text);
    button.Owner().Get<Rect>()->Sized(0, 72);
    ScreenParts::AddClickSound(button);
    return AsAnswer(button);
}

void AddQuestionScreen(SceneObject& screen) {
    const auto [ui, page] = TownPages::AddOver<Hollwick::QuestionUI>(screen, "question", OverOtherPages);
    auto& column = AddSmallPanel(page, "question panel");
    ui.questionText = AddQuestionText(column);
    auto& answers = Ui::Row(column, "answers", 14);
    answers.Get<Rect>()->Sized(0, 72);
    // The order of creation is the order on the screen, so the refusal stands at the left.
    ui.cancelButton = AddAnswer(answers, "no", ControlStyle::Dark, {"General", "No"});
    ui.approveButton = AddAnswer(answers, "yes", ControlStyle::Primary, {"General", "Yes"});
}

void AddPetNameScreen(SceneObject& screen) {
    const auto [ui, page] = TownPages::AddOver<Hollwick::SelectPetNameUI>(screen, "pet name", OverOtherPages);
    auto& column = AddSmallPanel(page, "pet panel");
    // This text is fixed here, unlike in the question screen, where the component gets the label
    // and fills it.
    AddQuestionText(column).SetText(Text("Name the dog"));
    auto& row = Ui::Row(column, "answer", 14);
    row.Get<Rect>()->Sized(0, 72);
    row.Get<Stack>()->across = Stack::Place::Middle;
    auto& field = Ui::AddInputField(row, "pet name field");
    // The field doesn't hold on to Escape, so the key can still reach the page around it.
    field.keepsEscape = false;
    field.Owner().Require<StackItem>().grow = 1;
    ui.inputField = field;
    ui.doneNameButton = Ui::AddButton(row, "pet named", ControlStyle::Primary, Text("Done"));
    // The button is reached through the reference stored just above, so that assignment has to
    // come first.
    ui.doneNameButton->key = Engine::KeyCode::Return;
    ScreenParts::AddClickSound(*ui.doneNameButton);
}

}  // namespace

void AddPlayerScreens(SceneObject& screen) {
    AddCharacterScreen(screen);
    AddPartnerScreen(screen);
    AddQuestionScreen(screen);
    AddPetNameScreen(screen);
}

}  // namespace Velmora
