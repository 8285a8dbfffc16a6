/*
 * Assembles what lies over the game view, in layers that build on each other. AddActionHud makes
 * the base with crosshair, prompt, action keys and refusal line; AddPlainHud adds the save sign
 * and the messages; AddHud adds the shop's own parts. The builders create objects and hand
 * references to the components that run them. Several builders look up by name what an earlier one
 * made, such as "locked", "page" or "messages", so both the names and the order of the calls
 * matter.
 */
#include "content/screens/Hud.h"

#include "content/screens/ActionKeyMaker.h"
#include "content/screens/CornerNotices.h"
#include "content/screens/Crosshair.h"
#include "content/screens/DayReport.h"
#include "content/screens/HudParts.h"
#include "content/screens/ItemPanel.h"
#include "content/screens/PaintStore.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/ShopTutorial.h"
#include "content/screens/TopBar.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/GenericInteractionUI.h"
#include "framework/UISystem/InteractableInfoDisplayUI.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/UISystem/MessagePlace.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/UISystem/PlayerUIGameplayParent.h"
#include "framework/UISystem/ReservedScreenArea.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "framework/UISystem/Swings.h"
#include "mobile/VlrMobilUI.h"
#include "store/Game/Office/Cashier/CashierEvents.h"
#include "store/UI/CashRegister/ScanHint.h"
#include "store/UI/HidesWithHud.h"
#include "store/UI/KeyboardUI/FullHandsNotice.h"
#include "store/UI/KeyboardUI/InteractionKeys.h"
#include "store/UI/KeyboardUI/KeyCap.h"
#include "store/UI/KeyboardUI/KeyboardUI.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"
#include "store/UI/KeyboardUI/WalkHint.h"
#include "store/UI/Notifications/DeliveryNotice.h"
#include "store/UI/Notifications/GameSaveInfoUI.h"
#include "store/UI/Notifications/LevelNotice.h"
#include "store/UI/Notifications/MorningNotice.h"
#include "store/UI/Paint/PaintUI.h"
#include "store/UI/RefusalLine.h"
#include "store/Utility/EventManager.h"

namespace Velmora {
namespace {

using Engine::ControlStyle;
using Engine::KeyCode;
using Engine::Rect;
using Engine::SceneObject;
using Engine::Theme;
using Engine::Ui;
using Inputs::InputKeyType;
using Trekmont::UISystem::InteractionKeys;
using Trekmont::UISystem::KeyboardUI;
using Trekmont::UISystem::MessageDisplayerUI;
using Trekmont::UISystem::MessagePlace;
using Trekmont::UISystem::ReservedScreenArea;

// Fills two components with keys from one maker: KeyboardUI for placing, serving, painting and
// carrying, and InteractionKeys for what is done at the crosshair. In each entry the third value
// ranks the key for the leading place, and the pair after it is its cell in the corner. Keys of
// different modes reuse cells: rotating, leaving, the paint store and selling are all at {1, 0}.
void AddActionKeys(SceneObject& hud, KeyCap& prompt) {
    auto& corner = Ui::AddObject(hud, "actions");
    ActionKeyMaker make(corner);
    hud.Add<UI::FullHandsNotice>();
    auto& keys = hud.Add<KeyboardUI>();

    keys.placeablePlace = make.Add({"Place", "place", 5}, InputKeyType::PlaceableModePlace);
    keys.placeableRotate = make.Add({"Rotate", "rotate", 0, {1, 0}}, InputKeyType::Turn);
    keys.placeableCarryButton = make.Add({"Packit", "pack", 0, {1, 1}}, InputKeyType::StartPlaceModeAndCarryButton);
    keys.placeableBackOldPositionButton = make.Add({"Put back", "undo", 0, {2, 0}}, KeyCode::X);

    keys.cashierSpaceButton = make.Add({"Take money", "bill", 2}, KeyCode::Space);
    keys.cashierBackButton = make.Add({"Leave", "leave", 0, {1, 0}}, KeyCode::X);

    keys.paintButton = make.Add({"Paint", "roller", 3}, InputKeyType::PaintButton);
    keys.paintStoreButton = make.Add({"Paint store", "swatches", 0, {1, 0}}, InputKeyType::OpenPaintStoreButton);

    keys.carryObjectUI_ActivePlaceableMode =
        make.Add({"Place", "place", 5}, InputKeyType::StartPlaceModeAndCarryButton);
    // Opening and closing share a cell and an input, so one stands exactly where the other was
    // when the state of the box changes.
    keys.carryObjectUI_OpenBox = make.Add({"Open box", "boxopen", 6, {1, 1}}, InputKeyType::CarryOpenCloseObject);
    keys.carryObjectUI_CloseBox = make.Add({"Close box", "boxclose", 0, {1, 1}}, InputKeyType::CarryOpenCloseObject);
    keys.carryObjectUiThrowButton = make.Add({"Throw", "throw", 0, {2, 0}}, InputKeyType::Throw);
    keys.carryObjectUI_SellButton = make.Add({"Sell", "tag", 0, {1, 0}}, InputKeyType::FurnitureSellButton);

    constexpr auto AtCrosshair = ActionKeys::Hint::Prompt;
    auto& places = corner.Require<ActionKeys>();
    auto& uses = hud.Add<InteractionKeys>();
    uses.places = places;
    // These three carry the Prompt hint instead of a cell, and their words are only placeholders
    // such as "interact 2".
    uses.interactButtonFirst = make.Add({"interact", "hand", 4, {}, AtCrosshair}, InputKeyType::ShelfAddItemButton);
    uses.interactButtonSecond =
        make.Add({"interact 2", "hand", 7, {}, AtCrosshair}, InputKeyType::ShelfRemoveItemButton);
    uses.interactButtonThird = make.Add({"interact 3", "hand", 8, {}, AtCrosshair}, KeyCode::T);
    // The cap beside the name of the thing looked at belongs to no single key. It gets all three
    // buttons, first to third, and this is why the prompt has to exist before the action keys.
    for (const auto& key : {uses.interactButtonFirst, uses.interactButtonSecond, uses.interactButtonThird})
        prompt.buttons.push_back(key->button);
    // A hint without a key: KeyCode::None binds nothing, and NeverLeads keeps it out of the
    // leading place whatever else is shown.
    corner.Add<WalkHint>().hint =
        make.Add({"Walk", "run", ActionKeys::NeverLeads, {3, 0}, ActionKeys::Hint::Moving}, KeyCode::None);

    auto& pause = Ui::AddButton(hud, "pause", ControlStyle::Hud, "", "pause");
    pause.key = KeyCode::Escape;
    const float edge = Theme::GetSize("space.screenEdge");
    // The corner's ActionKeys also gets the rectangle of this button, although the button lies
    // outside the corner. It ends 72 below the top edge, 20 of margin and 52 of height, level with
    // TopBarFoot.
    places.pauseButton = pause.Owner().Get<Rect>()->At({1, 1}, {-edge, -20}).Sized(56, 52);
    pause.Owner().Add<UI::HidesWithHud>();  // Escape is another screen's then
    pause.Owner().Add<ReservedScreenArea>();
    keys.pauseButton = pause;
    AddEscapeCap(pause);

    // AddRefusalLine finds this bubble by its name and takes its rectangle as a neighbour, so it
    // has to be a direct child of the same object. The width of 0 is only a start, since a bubble
    // fits its contents.
    auto& lock = AddBubble(hud, "locked", "surfaceRaised");
    lock.Get<Rect>()->At({0.5f, 0.5f}, {0, -64}).Sized(0, 44);
    Ui::AddIcon(lock, "icon", "lock", 24, "danger");
    uses.needLevelForInteractText = Ui::AddLabel(lock, "reason", "", 18);
    lock.SetActive(false);
}

/// Returns the cap of the key that does it.
KeyCap& AddPrompt(SceneObject& hud) {
    auto& prompts = Ui::AddObject(hud, "prompts");
    prompts.Get<Rect>()->Fill();
    prompts.Add<Trekmont::UISystem::InteractableInfoDisplayUI>();
    AddItemPanel(prompts);  // before the displayer for everything else
    auto& generic = prompts.Add<Trekmont::UISystem::GenericInteractionUI>();

    // The name bubble and the progress ring share this panel, which fills the screen, so switching
    // the panel switches both, and the mirror added at the end belongs to the two together.
    auto& panel = Ui::AddObject(prompts, "prompt");
    panel.Get<Rect>()->Fill();
    generic.m_Panel = panel;
    auto& bubble = AddBubble(panel, "name", "hud");
    generic.m_Bubble = bubble.Get<Rect>()->Sized(0, 66);
    bubble.Add<ReservedScreenArea>().rank = ReservedScreenArea::Rank::Floating;
    auto& row = *bubble.Get<Engine::Stack>();
    row.left = row.right = 20;
    row.spacing = 12;
    auto& cap = KeyCap::Add(bubble);
    cap.leads = true;
    auto& lines = Ui::Column(bubble, "lines", 0);
    // The lines start at the same edge and the column is as wide as the longer one. Without fits
    // the bubble around it would have no width of text to grow with.
    lines.Get<Engine::Stack>()->across = Engine::Stack::Place::Start;
    lines.Get<Engine::Stack>()->fits = true;
    generic.m_InteractableNameText = Ui::AddLabel(lines, "text", "", 22, "textOnDark");
    generic.m_DescriptionText = Ui::AddLabel(lines, "description", "", 16, "textOnDarkMuted", false);

    auto& ring = Ui::AddObject(panel, "progress").Add<Engine::Ring>();
    ring.Owner().Get<Rect>()->Sized(56, 56);
    ring.colour = Theme::GetColour("accent");
    ring.track = {1, 1, 1, 0};  // the crosshair has its own circle
    ring.width = 3;
    // The ring lies in the middle of the view and must not catch presses meant for what is under
    // it.
    ring.takesPointer = false;
    generic.m_InteractProgressImg = ring;
    ring.Owner().Add<ReservedScreenArea>().rank = ReservedScreenArea::Rank::Floating;
    panel.Add<Trekmont::UISystem::RightToLeftMirror>();
    return cap;
}

// Looks like the prompt's bubble, with the same height and the same two lines, but its cap is
// fixed to the left mouse button and its first line to "Scan". Only the product's name is left for
// ScanHint to fill in.
void AddScanHint(SceneObject& page) {
    auto& bubble = AddBubble(page, "scan", "hud");
    bubble.Get<Rect>()->Sized(0, 66);
    auto& cap = KeyCap::Add(bubble);
    cap.leads = true;
    cap.keys = {KeyCode::Mouse0};
    auto& lines = Ui::Column(bubble, "lines", 0);
    lines.Get<Engine::Stack>()->across = Engine::Stack::Place::Start;
    lines.Get<Engine::Stack>()->fits = true;
    Ui::AddLabel(lines, "text", {"KeyboardManagement", "Scan"}, 22, "textOnDark");
    // The component is on the page and not on the bubble, so switching the bubble off does not
    // switch off the component with it.
    auto& hint = page.Add<UI::ScanHint>();
    hint.productName = Ui::AddLabel(lines, "product", "", 16, "textOnDarkMuted", false);
    hint.bubble = bubble;
    bubble.SetActive(false);
}

// Has to run after AddPrompt and AddActionKeys: the neighbours are looked up among their objects
// and dereferenced without a check.
void AddRefusalLine(SceneObject& hud) {
    auto& bubble = AddBubble(hud, "refusal", "surfaceRaised");
    // With the pivot at its top edge the bubble hangs down from the centre of the screen instead
    // of being centred on it.
    bubble.Get<Rect>()->At({0.5f, 0.5f}).Sized(0, 44).pivot.y = 1;
    Ui::AddIcon(bubble, "icon", "info", 22, "selected");
    auto& line = bubble.Add<UI::RefusalLine>();
    line.text = Ui::AddLabel(bubble, "text", "", 18);
    line.warningSound = {"warning"};
    line.group = bubble.Add<Engine::CanvasGroup>();
    // Hidden by its alpha and not by SetActive, so the object stays active while nothing is shown.
    // An invisible line would still take presses, hence blocksPointer.
    line.group->alpha = 0;
    line.group->blocksPointer = false;
    line.neighbours = {*hud.Find("locked")->Get<Rect>(),
                       hud.GetInChildren<Trekmont::UISystem::GenericInteractionUI>()->m_Bubble};
}

// The toast is a fixed 400 wide, while the frame in it is only as wide as its text. The middle
// says where the frame sits in the toast: 0 at the left edge, 0.5 in the centre. The reserved area
// is on the frame, so the empty rest of the toast is not kept free.
void AddToast(SceneObject& messages, float height, float middle) {
    auto& toast = Ui::AddObject(messages, "toast");
    toast.Get<Rect>()->Sized(400, height);
    toast.Add<Engine::CanvasGroup>().blocksPointer = false;
    auto& frame = AddBubble(toast, "frame", "surfaceRaised");
    frame.Add<ReservedScreenArea>();
    frame.Get<Rect>()->At({middle, 0.5f}).Sized(0, height);
    Ui::AddIcon(frame, "icon", "info", 24, "selected");
    Ui::AddLabel(frame, "text", "", 18);
    toast.SetActive(false);
}

}  // namespace

// Makes two places for messages, each with its own displayer: a header with one toast, which
// starts switched off, and a column at the side with three. Both are on a canvas of their own, so
// they can lie over pages that cover the rest of the hud.
void AddMessages(SceneObject& hud, float fromTop) {
    constexpr float Height = 52;
    constexpr int AtOnce = 3;
    auto& front = hud.AddChild("front");
    front.Add<Engine::Canvas>().order = 25;  // over pages, too, because they answer with messages
    auto& page = ScreenParts::AddPage(front);
    auto& header = Ui::AddObject(page, "messages in the header");
    header.Get<Rect>()->At({0.5f, 1}).Sized(0, 0);
    header.Add<Trekmont::UISystem::RightToLeftMirror>();
    header.SetActive(false);
    AddToast(header, Height, 0.5f);
    // The header has no size, so the toast is placed around a point. Its top edge goes 26 above
    // that point, which centres a toast of 52 on it as long as it has one line.
    header.Find("toast")->Get<Rect>()->At({0.5f, 1}, {0, Height / 2});  // a second line has room below, not above
    auto& side = Ui::Column(page, "messages", 8);
    // Three toasts of 52 and two gaps of 8 take 172 of the 200. A fourth would need 232, so AtOnce
    // cannot be raised alone.
    side.Get<Rect>()->At({0, 1}).Sized(400, 200);
    side.Get<Engine::Stack>()->across = Engine::Stack::Place::Start;
    for (int i = 0; i < AtOnce; ++i) AddToast(side, Height, 0);
    for (auto* place : {&header, &side}) place->Add<MessageDisplayerUI>().warningSound = {"warning"};

    // Both places are static and shared by the two MessagePlace components below. Calling
    // AddMessages again points them to the newer objects.
    MessagePlace::header = header;
    MessagePlace::side = side;
    front.Add<MessagePlace>().AtTheSide(fromTop);
    constexpr float BelowRegister = 530;  // whose screen is on that side while the player serves
    // The second place starts disabled and is enabled only between sitting down at the register
    // and leaving it. The first one keeps the height given by the caller, so that is what remains
    // when serving ends.
    auto& serving = front.Add<MessagePlace>().AtTheSide(BelowRegister);
    serving.SetEnabled(false);
    Game::CashierEvents::OnPlayerSit.Add(&serving, [&serving](auto&) { serving.SetEnabled(true); });
    Game::CashierEvents::OnPlayerExit.Add(&serving, [&serving] { serving.SetEnabled(false); });

    // Only messages that answer the page that opens now may lie over it.
    const auto clear = [&side] { side.Get<MessageDisplayerUI>()->Clear(); };
    // The handler empties only the displayer at the side. What the header shows is not touched.
    EventManager::CloseHudUIEvent.Add(&front, clear);
    UI::PaintUI::OpenPaintStoreEvent.Add(&front, clear);
    VlrMobilUI::OnExchangeOpened.Add(&front, clear);
}

// The page must already contain its PanelUI, because the result of the search is dereferenced at
// once. Messages are dismissed only when the panel opens; closing it leaves them alone.
void ClearMessagesFor(SceneObject& page) {
    auto& panel = *page.GetInChildren<Trekmont::UISystem::PanelUI>();
    panel.onToggled.Add(&panel, [](bool shown) {
        if (shown) MessageDisplayerUI::DismissAll();
    });
}

void AddSaveSign(SceneObject& page) {
    auto& place = Ui::AddObject(page, "saving");
    constexpr float SideKeys = 96;  // below the pause button
    // The sign begins 84 below the top, which is 12 under the foot of the top bar, and 96 further
    // in than the screen edge. The bubble is pinned to the right, so it widens to the left.
    place.Get<Rect>()->At({1, 1}, {-Theme::GetSize("space.screenEdge") - SideKeys, -TopBarFoot - 12}).Sized(44, 44);
    place.Add<UI::GameSaveInfoUI>();
    // GameSaveInfoUI is on the outer object, and only the bubble inside is switched off.
    auto& sign = AddBubble(place, "sign", "hud");
    sign.Get<Rect>()->At({1, 1}).Sized(0, 44);
    Ui::AddIcon(sign, "icon", "save", 24, "accent").Owner().Add<Trekmont::UISystem::Swings>();
    sign.SetActive(false);
}

SceneObject& AddActionHud(SceneObject& hud) {
    hud.Add<Engine::Canvas>();
    hud.Add<Engine::CanvasGroup>();
    hud.Add<Trekmont::UISystem::PlayerUIGameplayParent>();
    auto& page = ScreenParts::AddPage(hud);
    AddCrosshair(page);
    page.Find("crosshair")->Add<UI::HidesWithHud>();
    // The argument is evaluated before the call, so the prompt is complete when the action keys
    // attach their buttons to its cap. The refusal line comes last because it needs objects from
    // both.
    AddActionKeys(page, AddPrompt(page));
    AddRefusalLine(page);
    return page;
}

// Returns the hud and not its page, unlike AddActionHud. A caller that wants the page looks it up
// by name.
SceneObject& AddPlainHud(SceneObject& screen) {
    auto& hud = screen.AddChild("hud");
    AddSaveSign(AddActionHud(hud));
    constexpr float BelowLongestStep = 304;
    AddMessages(hud, BelowLongestStep);
    return hud;
}

void AddHud(SceneObject& screen) {
    auto& hud = AddPlainHud(screen);
    // Find gives the page made by AddActionHud. The canvas for messages has a page too, but one
    // level deeper, under "front", which is also why "messages" needs FindDeep further down.
    auto& page = *hud.Find("page");
    AddTopBar(page);
    AddScanHint(page);
    auto& notices = AddCornerNotices(page, 140);
    notices.Add<UI::DeliveryNotice>();
    notices.Add<UI::LevelNotice>();
    auto& morning = notices.Add<UI::MorningNotice>();
    morning.closedText = AddDayLine(page, "morning");
    // The label's parent is the bubble around it. Hiding the label alone would leave an empty box
    // on the screen.
    morning.closedText->Owner().Parent()->Add<UI::HidesWithHud>();
    // The thumb controls stay where they are.
    page.Add<Trekmont::UISystem::RightToLeftMirror>().parts = {
        *page.Find("top"), *page.Find("pause"), *page.Find("saving"), notices, *hud.FindDeep("messages")};
    // The last three are children of the hud and not of the page, so they are not among the parts
    // that the page's mirror is given.
    AddPaintStore(hud);
    AddTutorial(hud);
    AddReport(hud);
}

}  // namespace Velmora
