/*
 * Puts together all that lies over the view in the town, as one template. First comes the HUD with
 * its bar, notices, tool wheel and panels, then the map, the thumb controls and the separate
 * screens. The parts are joined by name: later steps look up children that earlier calls have
 * added, so the order of the calls and the names of the children matter.
 */
#include "content/screens/TownScreen.h"

#include "content/screens/AccountantScreen.h"
#include "content/screens/AdminScreen.h"
#include "content/screens/CarHud.h"
#include "content/screens/CarStoreScreen.h"
#include "content/screens/CornerNotices.h"
#include "content/screens/FurnitureStoreScreen.h"
#include "content/screens/HouseScreens.h"
#include "content/screens/Hud.h"
#include "content/screens/InfoBox.h"
#include "content/screens/MorningReport.h"
#include "content/screens/PauseMenu.h"
#include "content/screens/PictureTutorial.h"
#include "content/screens/PlayerScreens.h"
#include "content/screens/ScreenParts.h"
#include "content/screens/SkillsScreen.h"
#include "content/screens/StorageScreen.h"
#include "content/screens/TalkScreen.h"
#include "content/screens/ThumbControls.h"
#include "content/screens/TopBar.h"
#include "content/town/HandTools.h"
#include "content/town/HouseDirt.h"
#include "content/town/Motel.h"
#include "content/town/TownMap.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "engine/ui/Rect.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/UISystem/PanelUI.h"
#include "framework/UISystem/PlayerUIBehavioursManager.h"
#include "framework/UISystem/RightToLeftMirror.h"
#include "legacy/Game/UI/TownAdminKeys.h"

namespace Velmora {

const Engine::Template TownScreenTemplate("TownScreen", [](Engine::SceneObject& object) {
    object.Add<Trekmont::UISystem::PlayerUIBehavioursManager>();
    // The result of this search is used unchecked, as with the other starred searches below, so a
    // child that is renamed has to be renamed here too.
    auto& hud = *AddPlainHud(object).Find("page");
    AddTownTopBar(hud);
    constexpr float BelowSigns = 306;  // that lead somewhere
    auto& notices = AddCornerNotices(hud, BelowSigns);
    constexpr Engine::Vec2 BesideMap{-180, 60};
    // Added to the place that it already has: an offset of (-20, 20) would become (-200, 80).
    hud.Find("saving")->Get<Engine::Rect>()->anchoredPosition += BesideMap;  // the skills take its usual place
    // Has to come before the searches for "wheel", here and further down.
    AddToolWheel(object, hud);
    ClearMessagesFor(*object.Find("wheel"));
    AddDirtPanel(hud);
    AddRoomDirtPanel(hud);
    // The HUD's panels must all be in place by now, since the mirror takes its parts by name and
    // needs each of them.
    AddCarHud(hud);
    // The thumb controls stay where they are.
    hud.Add<Trekmont::UISystem::RightToLeftMirror>().parts = {*hud.Find("top"),
                                                              *hud.Find("pause"),
                                                              *hud.Find("saving"),
                                                              *hud.Find("house dirt"),
                                                              *hud.Find("room dirt"),
                                                              *hud.Find("driving"),
                                                              notices,
                                                              *object.FindDeep("messages")};
    AddTownMap(object);
    // Hides the navigation for as long as the panel of the tool wheel is shown. Both must exist by
    // this point, so this cannot move above the wheel or the map.
    ScreenParts::HideWhileShown(*object.Find("navigation"),
                                *object.Find("wheel")->GetInChildren<Trekmont::UISystem::PanelUI>());
    AddPauseMenu(object);
    AddThumbControls(object, object.FindDeep("pause"));
    AddTalkScreen(object);
    AddFurnitureStoreScreen(object);
    AddStorageScreen(object);
    AddAccountantScreen(object);
    AddCarStoreScreen(object);
    AddHouseScreens(object);
    AddSkillsScreen(object);
    AddPlayerScreens(object);
    AddPictureTutorial(object);
    AddMorningReport(object);
    AddInfoBox(object);
    AddAdminScreen(object);
    // Read once, while the screen is being built: a later change of the flag does not reach a
    // screen that is already there. The admin screen itself is added either way.
    if (Trekmont::LevelManager::isAdmin) object.Add<Hollwick::TownAdminKeys>();
});

}  // namespace Velmora
