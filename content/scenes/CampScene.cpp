/*
 * Builds the camp in one pass: services, light, forest and clearing, then the player and what
 * depends on him, then the items and the play mode's settings. Saving is arranged near the end,
 * because it searches the scene for components that are already there. The camp uses a save slot
 * of its own. Much of the order matters, so a new step belongs before SaveAll if it adds something
 * to remember.
 */
#include "content/scenes/CampScene.h"

#include "content/camp/Building.h"
#include "content/camp/CampPlan.h"
#include "content/camp/Clearing.h"
#include "content/camp/Day.h"
#include "content/camp/Finds.h"
#include "content/camp/Forest.h"
#include "content/camp/HeldItems.h"
#include "content/camp/Hints.h"
#include "content/camp/HitEffects.h"
#include "content/camp/HitReaction.h"
#include "content/camp/Items.h"
#include "content/camp/Pieces.h"
#include "content/camp/PlayerInventory.h"
#include "content/people/PlayerBody.h"
#include "content/people/PlayerNeeds.h"
#include "content/scenes/PlayMode.h"
#include "content/scenes/SavedGames.h"
#include "content/scenes/SceneServices.h"
#include "content/screens/CampScreen.h"
#include "engine/render/Light.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/SaveSystem/SaveableObject.h"
#include "framework/SaveSystem/SeparateSaveSlot.h"
#include "framework/_Core/SoloSurvivalGameMode.h"
#include "legacy/Game/ScriptableSaver.h"
#include "store/Managers/PlayerDatabase.h"

namespace Velmora {
namespace {

using Engine::SceneObject;

void LightEvening() {
    // These values go into the current lighting, which is shared; fields that aren't named here
    // keep what they had.
    auto& light = Engine::Lighting::Current();
    light.toSun = {-0.66f, 0.50f, -0.46f};
    light.sun = {1.86f, 1.24f, 0.64f};
    light.skyUp = {0.58f, 0.54f, 0.55f};
    light.skyDown = {0.48f, 0.40f, 0.32f};
    light.window = {0.10f, 0.08f, 0.04f};
    light.occlusionTint = {0.34f, 0.24f, 0.22f};
    light.rim = 0.09f;
    light.fog = {0.97f, 0.77f, 0.54f};
    light.fogDensity = 0.0105f;
}

SceneObject& AddPlayer(Engine::Scene& scene) {
    auto& player = scene.Add("Player");
    player.SetPose(CampPlan::Start, Engine::NoRotation);
    AddAthleticBody(player);
    AddNeeds(player);
    AddUsableInventory(player);
    AddHeldItems(player);
    AddBuilding(player);
    return player;
}

/// Everything that remembers something is saved under its name. What is here from the start stays here after a load.
void SaveAll(const SceneObject& player) {
    for (auto* saved : Engine::Scenes::FindAll<Trekmont::ISaveableComponent>()) {
        // The interface alone doesn't lead to the scene object, hence the cast. It is made to a
        // reference, so a saveable that isn't a Component would throw instead of being passed
        // over.
        auto& object = dynamic_cast<Engine::Component&>(*saved).Owner();
        // Whatever is already covered by a SaveableObject further up gets no second one.
        if (object.GetInParents<Trekmont::SaveableObject>()) continue;
        auto& place = object.Add<Trekmont::SaveableObject>();
        place.dontDestroy = true;
        // Friends go back to where they stood before they turned to the player, or hopped away.
        if (object.Get<HitReaction>()) place.m_SavePosition = place.m_SaveRotation = false;
    }
    // The player must have a SaveableObject by now, from the loop above or from before, as the
    // pointer isn't checked.
    auto& place = *player.Get<Trekmont::SaveableObject>();
    place.isPlayer = place.m_SaveInWorldPosition = true;
    // Names are given last, when the loop has added its objects.
    NameSaved("camp");
}

}  // namespace

void BuildCamp(Engine::Scene& scene) {
    AddRunServices(scene);
    scene.Add("saved game").Add<Trekmont::SeparateSaveSlot>().slot = CampGame;
    AddSceneServices(scene);
    AddHitEffects(AddSurfaces(scene));
    LightEvening();
    auto& things = scene.Add("things");
    AddForest(scene, things);
    FillClearing(things);
    AddStartedCabin(scene);
    AddCampClock(scene);
    auto& player = AddPlayer(scene);
    AddFinds(scene, player);
    AddHints(scene);  // after the player: they turn with his view
    auto& mode = AddPlayMode(scene, CampPlan::Start, 0);
    // The database is filled before things are left in the scene and before the apple's id is
    // looked up.
    Items::FillDatabase();
    LeaveThings(scene);
    mode.m_PlayerUIPrefab = CampScreenTemplate;
    Trekmont::InventorySystem::ItemGenerator forTheWay;
    forTheWay.SpecificItem = Items::IdOf("Apple");
    // Equal limits leave nothing to chance: the player sets out with exactly two apples.
    forTheWay.MinCount = forTheWay.MaxCount = 2;
    mode.Owner().Get<Trekmont::SoloSurvivalGameMode>()->m_StartupItems = {forTheWay};
    // One of the steps above has to have brought a ScriptableSaver with its database, since
    // neither is checked for null.
    Engine::Scenes::FindFirst<Game::ScriptableSaver>()->playerDatabase->BeginWith(20);
    // This must come after the last addition: a saveable that is added later would get no
    // SaveableObject here. The mode's own id is replaced only afterwards, so that the naming in
    // SaveAll doesn't come on top of it.
    SaveAll(player);
    // A new name: games saved when the camp had another kind of mode hold that one's data under the old name.
    mode.Owner().Get<Trekmont::SaveableObject>()->SetGuid(Trekmont::Guid::Of("game mode"));
}

}  // namespace Velmora
