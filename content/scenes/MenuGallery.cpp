/*
 * Builds one page of sample menu parts under a given window. AddMenuParts makes the MenuParts
 * template, whose builder stacks choices, movements, helpers and save slots down a single column;
 * the order of those four calls is the order on the page. The components are wired by hand: each
 * builder creates the widgets and stores them in the fields of the component that drives them. The
 * slots come from a second template, which the SaveSlotsManager spawns by itself, so AddMenuParts
 * can fill them in only after the page has been made.
 */
#include "content/scenes/MenuGallery.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/SceneHelpers/ActiveDisable.h"
#include "framework/SceneHelpers/CustomScaleAnimation.h"
#include "framework/SceneHelpers/NextSceneButton.h"
#include "framework/SceneHelpers/OpenChildrenSequentially.h"
#include "framework/UISystem/ButtonTextChangerOnHover.h"
#include "framework/UISystem/DayCycleToggle.h"
#include "framework/UISystem/GameDifficultyDisplayScreen.h"
#include "framework/UISystem/GameDifficultyToggle.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/UISystem/SaveSlotUI.h"
#include "framework/UISystem/SaveSlotsManager.h"
#include "framework/UISystem/SimpleButtonUI.h"
#include "framework/UISystem/SliderRotationInput.h"
#include "framework/UISystem/TextUtility.h"
#include "mobile/ButtonGem.h"
#include "store/Utility/ScaleTweenAnimation.h"

namespace Velmora {

using Engine::ControlStyle;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;
using namespace Trekmont::UISystem;

namespace {

// The name serves twice, as the object's name and as the text the player reads. The label is 150
// wide in each row, so that the first control of one row lines up with that of the next.
SceneObject& AddRow(SceneObject& column, const char* name) {
    auto& row = Ui::Row(column, name, 16);
    row.Get<Rect>()->Sized(0, 56);
    Ui::AddLabel(row, "name", name, 19).Owner().Get<Rect>()->Sized(150, 0);
    return row;
}

// The toggle and its word are two neighbours in the row, not parent and child. The returned toggle
// is what the caller stores in the component that reads the choice.
Engine::Toggle& AddChoice(SceneObject& row, const char* name, bool on = false) {
    auto& toggle = Ui::AddToggle(row, name, on);
    Ui::AddLabel(row, "word", name, 17, "textMuted").Owner().Get<Rect>()->Sized(90, 0);
    return toggle;
}

void AddChoices(SceneObject& column) {
    column.Add<GameDifficultyDisplayScreen>();
    auto& days = AddRow(column, "Day length");
    auto& length = days.Add<DayCycleToggle>();
    length.shortToggle = AddChoice(days, "Short");
    // One toggle of the three has to begin on. AddChoice leaves a toggle off unless told
    // otherwise, so moving the default means moving this `true`; the difficulty row below works
    // the same way.
    length.normalToggle = AddChoice(days, "Normal", true);
    length.longToggle = AddChoice(days, "Long");
    auto& game = AddRow(column, "Difficulty");
    auto& difficulty = game.Add<GameDifficultyToggle>();
    difficulty.easyToggle = AddChoice(game, "Easy");
    difficulty.normalToggle = AddChoice(game, "Medium", true);
    difficulty.hardToggle = AddChoice(game, "Hard");
}

void AddMovements(SceneObject& column) {
    auto& row = AddRow(column, "Movements");
    auto& pulse = Ui::AddIcon(row, "pulse", "heart", 32, "danger").Owner().Add<Utility::ScaleTweenAnimation>();
    pulse.animationType = Utility::AnimationType::Scale;
    // A yoyo loop plays each second round backwards: with 0.5 a round, the heart takes 1 to swell
    // to 1.2 and shrink back.
    pulse.endVector = Engine::Vec3(1.2f);
    pulse.duration = 0.5f;
    pulse.loopType = Engine::Loops::Yoyo;
    pulse.loopCount = -1;
    auto& stars = Ui::Row(row, "stars", 4);
    stars.Get<Rect>()->Sized(120, 0);
    stars.Add<Trekmont::OpenChildrenSequentially>().delayBetweenChildren = 0.4f;
    // The stars begin inactive, or OpenChildrenSequentially on their row would have nothing left
    // to open. With 0.4 between children, the third star follows the first by 0.8.
    for (int i = 0; i < 3; ++i) Ui::AddIcon(stars, "star", "star", 32, "accent").Owner().SetActive(false);
    auto& wheel = Ui::AddSlider(row, "wheel", 0, 100);
    wheel.Owner().Get<Rect>()->Sized(200, 40);
    wheel.Owner().Add<SliderRotationInput>();
    auto& button = Ui::AddButton(row, "hover", ControlStyle::Quiet, "Point here");
    auto& changer = button.Owner().Add<ButtonTextChangerOnHover>();
    // The changer sits on the button, which is what gets pointed at, but works on the label inside
    // it, so it has to be handed that label.
    changer.buttonText = Ui::LabelOf(button);
    changer.color = Theme::GetColour("danger");
}

/// Each press counts twice: when it goes down, and when it is let go.
void AddTally(SceneObject& row) {
    auto& tally = Ui::AddLabel(row, "tally", "-", 19).Owner().Add<TextUtility>();
    auto& object = Ui::AddObject(row, "count");
    object.Get<Rect>()->Sized(110, 48);
    object.Add<Engine::Box>();
    Ui::AddLabel(object, "label", "Count", 18).Owner().Get<Rect>()->At({0.5f, 0.5f});
    // This button is put together from a box and a label because SimpleButtonUI takes the place of
    // the button component that Ui::AddButton would bring along.
    auto& button = object.Add<SimpleButtonUI>();
    button.style = ControlStyle::Quiet;
    // The listener is bound to the address of the tally's component. Both objects are children of
    // the same row and so go away together; a button that outlived the tally would call into a
    // dead object.
    button.OnClick.Add(&tally, &TextUtility::AddTextAtTheBeginning);
}

void AddHelpers(SceneObject& column) {
    auto& row = AddRow(column, "Helpers");
    auto& flower = Ui::AddIcon(row, "grows", "hanger", 40, "positive").Owner().Add<Trekmont::CustomScaleAnimation>();
    flower.upDuration = 1;
    flower.downDuration = 2;
    // The two arrows carry opposite conditions, so one of them stays whichever language is chosen.
    Ui::AddIcon(row, "from the left", "next", 28).Owner().Add<Trekmont::ActiveDisable>().disableIfArabic = true;
    Ui::AddIcon(row, "from the right", "previous", 28).Owner().Add<Trekmont::ActiveDisable>().disableIfNotArabic = true;
    // The 3 on the button and the 3 in currentGem are set separately; change both together, or the
    // button shows another price than it holds.
    Ui::AddButton(row, "for gems", ControlStyle::Quiet, "3", "gem").Owner().Add<ButtonGem>().currentGem = 3;
    Ui::AddButton(row, "next scene", ControlStyle::Quiet, "Next scene", "next")
        .Owner()
        .Add<Trekmont::NextSceneButton>();
    AddTally(row);
}

const Engine::Template SaveSlot("GallerySaveSlot", [](SceneObject& object) {
    object.Require<Rect>().Sized(250, 150);
    object.Add<Engine::Box>().style = {.fill = Theme::GetColour("surfaceRaised"),
                                       .radius = Theme::GetSize("radius.card")};
    auto& lines = Ui::Column(object, "lines", 4);
    lines.Get<Rect>()->Fill(16);
    lines.Get<Engine::Stack>()->across = Engine::Stack::Place::Start;
    auto& slot = object.Add<SaveSlotUI>();
    // Picture and texts are only places to be filled: ShowSave and ShowNoSave decide later what a
    // slot shows, which is why the labels start without text.
    slot.m_Screenshot = Ui::AddIcon(lines, "picture", "picture", 40, "textMuted");
    slot.m_SaveName = Ui::AddLabel(lines, "name", "", 18);
    slot.m_SaveTime = Ui::AddLabel(lines, "time", "", 16, "textMuted");
    slot.m_MapName = Ui::AddLabel(lines, "map", "", 16, "textMuted");
    // Hung on the slot itself rather than in the column of lines, so it takes up no line there.
    slot.m_NoSaveObject = Ui::AddLabel(object, "free", "Free", 18, "textMuted").Owner();
    slot.m_NoSaveObject->Get<Rect>()->Sized(60, 30);
    slot.m_Button = object.Add<Engine::Button>();
    slot.m_Button->style = ControlStyle::Card;
    // A button within a button: the whole slot can be pressed, and this one lies over it, pulled 6
    // inwards from the corner.
    slot.clearButton = Ui::AddButton(object, "clear", ControlStyle::Quiet, "", "trash");
    slot.clearButton->Owner().Get<Rect>()->At({1, 1}, {-6, -6}).Sized(48, 48);
});

void AddSlots(SceneObject& column) {
    auto& page = Ui::Column(column, "slots", 10);
    page.Get<Rect>()->Sized(0, 200);
    // Starts fully transparent, so the page stays unseen until this alpha is raised.
    page.Add<Engine::CanvasGroup>().alpha = 0;
    auto& slots = page.Add<SaveSlotsManager>();
    slots.m_Panel = page.Add<PanelUI>();
    slots.m_Header = Ui::AddLabel(page, "title", "", 22);
    auto& row = Ui::Row(page, "row", 14);
    row.Get<Rect>()->Sized(0, 150);
    slots.m_SlotsRoot = row;
    slots.m_SaveSlotTemplate = &SaveSlot;
    // AddMenuParts counts on this: it looks for the slots as soon as the page is made, and no
    // other code here creates any.
    slots.m_SpawnSlotsOnAwake = true;
}

const Engine::Template MenuParts("GalleryMenuParts", [](SceneObject& object) {
    object.Require<Rect>().Fill();
    auto& column = Ui::Column(object, "column", 14);
    column.Get<Rect>()->Fill(40, 24, 40, 20);
    AddChoices(column);
    AddMovements(column);
    AddHelpers(column);
    AddSlots(column);
});

}  // namespace

void AddMenuParts(SceneObject& window) {
    auto& slots = *MenuParts.Make(&window).GetInChildren<SaveSlotsManager>();
    slots.SetMode(SaveSlotsManager::Mode::LoadSlots);
    const auto all = slots.Owner().GetAllInChildren<SaveSlotUI>();
    // All slots are shown as free first and the front one is filled afterwards; the other way
    // round, the loop would wipe the sample. Taking the front needs at least one spawned slot.
    for (auto* slot : all) slot->ShowNoSave();
    all.front()->ShowSave(nullptr, "Velmora", "Monday, 10:00", "Store");
}

}  // namespace Velmora
