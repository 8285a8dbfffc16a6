/*
 * Defines the template for the camp's whole screen: the view's page under "hud", with the pack,
 * the wheel, the book, sleep, death and pause as further parts. Later steps look up by name what
 * earlier ones have built, mostly without a null test, so the order of the calls is part of the
 * design. The motion keys are made here and shared between MotionKeys and the control hints.
 */
#include "content/screens/CampScreen.h"

#include "content/camp/BookScreen.h"
#include "content/camp/Building.h"
#include "content/camp/HeldItems.h"
#include "content/camp/InventoryScreen.h"
#include "content/camp/Trees.h"
#include "content/camp/WeaponHud.h"
#include "content/camp/WheelScreen.h"
#include "content/screens/ActionKeyMaker.h"
#include "content/screens/AdminScreen.h"
#include "content/screens/ControlHints.h"
#include "content/screens/Hud.h"
#include "content/screens/NeedsHud.h"
#include "content/screens/PauseMenu.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/SleepScreen.h"
#include "content/screens/ThumbControls.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "framework/UISystem/CustomActionProgressUI.h"
#include "framework/UISystem/MessagePlace.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/UISystem/PlayerUIBehavioursManager.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "mobile/MotionKeys.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Velmora {

namespace {

/// Below the pack, whose buttons can cancel what the player is doing.
void AddActionCover(Engine::SceneObject& screen) {
    auto& cover = ScreenParts::AddCanvas(screen, "action cover", 19);
    auto& ground = Engine::Ui::AddBox(cover, "ground", {.fill = {0, 0, 0, 0}}).Owner();
    ground.Get<Engine::Rect>()->Fill();
    // The cover starts fully transparent and lets the pointer through. The progress component gets
    // this same group, along with the label for its text.
    auto& group = ground.Add<Engine::CanvasGroup>();
    group.alpha = 0;
    group.blocksPointer = false;
    auto& action = ground.Add<Trekmont::UISystem::CustomActionProgressUI>();
    action.m_CanvasGroup = group;
    action.m_LoadTxt = Engine::Ui::AddLabel(ground, "action", "");
}

}  // namespace

const Engine::Template CampScreenTemplate("CampScreen", [](Engine::SceneObject& object) {
    object.Add<Trekmont::UISystem::PlayerUIBehavioursManager>();
    auto& hud = object.AddChild("hud");
    auto& page = AddActionHud(hud);
    AddTreeRing(page);
    AddNeedsHud(page);
    AddSaveSign(page);
    constexpr float AboveKeys = 172;  // of which there are many
    AddMessages(hud, AboveKeys);

    // The maker places its keys in this object, so "actions" must already exist somewhere below
    // the hud.
    auto& actions = *hud.FindDeep("actions");
    ActionKeyMaker make(actions);
    auto& keys = actions.Add<MotionKeys>();
    constexpr auto Moving = ActionKeys::Hint::Moving;
    // The three motion keys take cells 1, 2 and 3 of row 0, and none of them leads.
    keys.jump = make.Add({"Jump", "jump", ActionKeys::NeverLeads, {1, 0}, Moving}, Inputs::InputKeyType::Jump);
    keys.crouch = make.Add({"Crouch", "crouch", ActionKeys::NeverLeads, {2, 0}, Moving}, Inputs::InputKeyType::Crouch);
    keys.run = make.Add({"Run", "run", ActionKeys::NeverLeads, {3, 0}, Moving}, Inputs::InputKeyType::Run);
    // ActionKeyMaker::Add leaves its keys switched off, so these three are turned on by hand.
    for (const auto& key : {keys.jump, keys.crouch, keys.run}) key->Owner().SetActive(true);
    AddThumbControls(object, object.FindDeep("pause"));
    AddHeldKeys(page);
    // "controls" is dereferenced without a test, so this has to stay below the step that creates
    // it. The same goes for "pack" two lines further on.
    AddWeaponHud(page, *object.Find("controls"));
    AddInventoryScreen(object, page);
    AddControlHints(*object.Find("pack"), {keys.jump->Owner(), keys.crouch->Owner(), keys.run->Owner()});
    AddActionCover(object);
    AddWheelScreen(object, page);
    AddBuildingHud(page);
    // The thumbs, and the keys, stay where they are. The belt runs as in the pack, each slot with its number.
    auto& mirrored = page.Add<Trekmont::UISystem::RightToLeftMirror>().parts;
    // The assignment replaces the whole list, so it must come before the loop that appends to it.
    // The named parts must all exist by now, which is why this follows the calls that fill the
    // page.
    mirrored = {*page.FindDeep("item panel"), *page.Find("site"),    *page.FindDeep("caption"),
                *page.Find("pieces"),         *page.Find("stamina"), *page.Find("belt")};
    auto& vitals = *page.Find("vitals");
    // The children of "vitals" are entered one by one, so each is mirrored for itself and not the
    // group as a whole.
    for (std::size_t i = 0; i < vitals.ChildCount(); ++i) mirrored.emplace_back(vitals.Child(i));
    AddBook(object, page);
    ClearMessagesFor(*object.Find("wheel"));
    // Both screens must have been added before this loop, and each needs a PanelUI on or below it,
    // since the component goes on that panel's object.
    for (const auto* name : {"book", "pack"})
        object.Find(name)
            ->GetInChildren<Trekmont::UISystem::PanelUI>()
            ->Owner()
            .Add<Trekmont::UISystem::MessagePlace>();
    AddSleepScreen(object, hud);
    AddDeathScreen(object);
    AddPauseMenu(object);
    AddAdminScreen(object);
});

}  // namespace Velmora
