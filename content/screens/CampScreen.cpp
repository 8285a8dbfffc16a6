#include "content/screens/CampScreen.h"

#include "content/camp/BookScreen.h"
#include "content/camp/Building.h"
#include "content/camp/HeldItems.h"
#include "content/camp/PackScreen.h"
#include "content/camp/Trees.h"
#include "content/camp/WeaponHud.h"
#include "content/camp/WheelScreen.h"
#include "content/screens/ActionKeyMaker.h"
#include "content/screens/Hud.h"
#include "content/screens/ItemPanel.h"
#include "content/screens/NeedsHud.h"
#include "content/screens/PauseMenu.h"
#include "content/screens/SleepScreen.h"
#include "content/screens/ThumbControls.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/UISystem/PlayerUIBehavioursManager.h"
#include "mobile/MotionKeys.h"
#include "store/UI/KeyboardUI/KeyboardUI_Template.h"

namespace Velmora {

using Engine::KeyCode;

const Engine::Template CampScreenTemplate("CampScreen", [](Engine::SceneObject& object) {
    object.Add<Trekmont::UISystem::PlayerUIBehavioursManager>();
    auto& hud = object.AddChild("hud");
    auto& page = AddActionHud(hud);
    AddTreeRing(page);
    AddItemPanel(page);
    AddNeedsHud(page);
    AddSaveSign(page);
    AddMessages(hud);

    auto& actions = *hud.FindDeep("actions");
    ActionKeyMaker make(actions);
    auto& keys = actions.Add<MotionKeys>();
    constexpr auto Always = ActionKeys::Hint::Always;
    keys.jump = make.Add({"Jump", "jump", ActionKeys::NeverLeads, {1, 0}, Always}, Inputs::InputKeyType::Jump);
    keys.crouch = make.Add({"Crouch", "crouch", ActionKeys::NeverLeads, {2, 0}, Always}, Inputs::InputKeyType::Crouch);
    keys.run = make.Add({"Run", "run", ActionKeys::NeverLeads, {3, 0}, Always}, Inputs::InputKeyType::Run);
    for (const auto& key : {keys.jump, keys.crouch, keys.run}) key->Owner().SetActive(true);
    AddThumbControls(object, object.FindDeep("pause"));
    AddHeldKeys(page);
    AddWeaponHud(page);
    AddPackScreen(object, page);
    AddWheelScreen(object, page);
    AddBuildingHud(page);
    AddBook(object, page);
    AddSleepScreen(object, hud);
    AddDeathScreen(object);
    AddPauseMenu(object);
});

}  // namespace Velmora
