/*
 * Turns models into working stations by adding the framework's components and joining them up. The
 * caller passes the object and the parts that are to move, burn or shine, and gets back behaviour,
 * sounds, texts and first contents. Most stations begin with Make, which gives outline and prompt,
 * and the fires share their sound and flicker.
 */
#include "content/camp/Stations.h"

#include "content/camp/Items.h"
#include "content/furniture/Props.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/physics/Collider.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Building/Placeables/Campfire.h"
#include "framework/Building/Placeables/CampfireEffects.h"
#include "framework/Building/Placeables/CraftStation.h"
#include "framework/Building/Placeables/RepairStation.h"
#include "framework/Building/Placeables/SellStation.h"
#include "framework/Building/Placeables/SleepingBag.h"
#include "framework/Building/Placeables/StandingTorch.h"
#include "framework/Building/Placeables/StorageStation.h"
#include "framework/Effects/DancingFlames.h"
#include "framework/Effects/LightEffect.h"
#include "framework/Motion/AnimatedObjectCover.h"
#include "framework/World/TemperatureEffector.h"
#include "legacy/Utility/OutlinableZumo.h"

namespace Velmora {
namespace {

using Engine::SceneObject;

// Returns the station itself, not the object, so that the caller can go on setting the fields of
// its own kind.
template <class Station>
Station& Make(SceneObject& object, const char* name) {
    object.Add<OutlinableZumo>();
    auto& station = object.Add<Station>();
    station.SetInteractionText({"General1", name});
    return station;
}

Trekmont::InventorySystem::ItemGenerator Some(const char* item, int count) {
    Trekmont::InventorySystem::ItemGenerator generator;
    generator.SpecificItem = Items::IdOf(item);
    // Least and most are the same, so the number is exact and not left to chance.
    generator.MinCount = generator.MaxCount = count;
    return generator;
}

Engine::AudioSource& AddFireSound(SceneObject& object, float reach) {
    auto& sound = object.Add<Engine::AudioSource>();
    sound.clip = Engine::AudioClip::Load("campfire");
    sound.loop = sound.playOnWake = true;
    // Fully spatial, so it comes from the place of the object and depends on the listener's
    // distance. The campfire passes a reach of 14, the torch 10.
    sound.spatialBlend = 1;
    sound.maxDistance = reach;
    return sound;
}

}  // namespace

void MakeCrate(SceneObject& object, SceneObject& lid) {
    auto& crate = Make<Trekmont::StorageStation>(object, "Open");
    crate.SetDescriptionText({"General1", "Crate"});
    crate.m_StorageSpots = 12;
    crate.m_OpenSound = {"box_open"};
    crate.m_CloseSound = {"box_close"};
    auto& cover = object.Add<Trekmont::AnimatedObjectCover>();
    // The lid has to be an object of its own, since it is turned by -75 degrees while the crate
    // stands still. The two callbacks below tie that movement to opening and closing.
    cover.m_Cover = lid;
    cover.m_AnimationDuration = 0.4f;
    cover.m_OpenRotationOffset = {-75, 0, 0};
    crate.m_OnOpenCallback.Add(&cover, &Trekmont::AnimatedObjectCover::DoOpenAnimation);
    crate.m_OnCloseCallback.Add(&cover, &Trekmont::AnimatedObjectCover::DoCloseAnimation);
    // Each pair becomes a generator of its own: eight entries for the twelve spots.
    for (const auto& [item, count] :
         {std::pair{"Log", 12}, std::pair{"Plank", 20}, std::pair{"Cloth", 8}, std::pair{"Raw meat", 2},
          std::pair{"Apple", 4}, std::pair{"Water", 1}, std::pair{"Cap", 1}, std::pair{"Coat", 1}}) {
        crate.m_InitialItems.push_back(Some(item, count));
    }
}

void MakeWorkbench(SceneObject& object) {
    Make<Trekmont::CraftStation>(object, "Workbench").m_CraftableLevels = {0, 1, 2};
}

void MakeRepairBench(SceneObject& object) {
    auto& bench = Make<Trekmont::RepairStation>(object, "Repair bench");
    // The property that the wear bar of a slot shows as well, so both speak of the same thing.
    bench.m_DurabilityProperty = Items::Durability;
    bench.m_RepairAudio = {"place_hard"};
}

void MakeSellTable(SceneObject& object) {
    auto& table = Make<Trekmont::SellStation>(object, "Sell table");
    table.m_OpenSound = table.m_CloseSound = {"package"};
}

// The wood needs its MeshRenderer and the glow its LightEffect before this is called, because they
// are only looked up here. AddFlicker gives the glow what it needs.
void MakeCampfire(SceneObject& object, SceneObject& flames, SceneObject& wood, SceneObject& glow) {
    auto& fire = Make<Trekmont::Campfire>(object, "Campfire");
    fire.m_CookedAmountProperty = Items::CookedAmount;
    fire.m_CookedOutputProperty = Items::CookedOutput;
    fire.m_InitialItems = {Some("Roast meat", 1)};
    // The sphere is for the warmth alone, so it goes on a child and stays apart from colliders on
    // the fire itself.
    auto& warmth = object.AddChild("warmth");
    warmth.Add<Engine::SphereCollider>();
    fire.m_TemperatureEffector = warmth.Add<Trekmont::WorldManagement::TemperatureEffector>();
    auto& effects = object.Add<Trekmont::CampfireEffects>();
    effects.m_ParticleEffects = flames;
    effects.m_Wood = wood.Get<Engine::MeshRenderer>();
    effects.m_LightEffect = glow.Get<Trekmont::LightEffect>();
    effects.m_AudioSource = AddFireSound(glow, 14);
    effects.m_FuelAddAudio = {"place_hard"};
    effects.m_FireExtinguishedAudio = {"slide"};
    // This comes last, so that effects, sound, warmth and the first meat are all in place when the
    // fire starts.
    fire.StartFire(300);
}

// The Light goes on first, for the effect beside it to drive. Much red and little blue make it
// warm, and the noise makes it waver. Intensity and range are left to the caller, so a torch on
// the ground can glow more weakly than a standing one.
void AddFlicker(SceneObject& object, float intensity, float range) {
    object.Add<Engine::Light>();
    auto& effect = object.Add<Trekmont::LightEffect>();
    effect.m_PlayOnAwake = true;
    effect.m_Color = {1.05f, 0.50f, 0.15f};
    effect.m_Intensity = intensity;
    effect.m_Range = range;
    effect.m_Noise = {.Enabled = true, .Intensity = 0.45f, .Speed = 3.5f};
}

void MakeTorch(SceneObject& object) {
    constexpr float Top = 1.49f;
    auto& flame = AddModel(object, "torch/torch_flame", {0, Top, 0});
    auto& light = object.AddChild("glow");
    // A little above the foot of the flame, at 1.74, so that the light comes from the flame and
    // not from the end of the torch.
    light.SetLocalPosition({0, Top + 0.25f, 0});
    // Before the station is set up, since the LightEffect added here is looked up below.
    AddFlicker(light, 1.7f, 2.6f);

    auto& torch = Make<Trekmont::StandingTorch>(object, "Torch");
    torch.m_FireFX = flame.Add<Trekmont::DancingFlames>();
    torch.m_LightEffect = light.Get<Trekmont::LightEffect>();
    torch.m_AudioSource = AddFireSound(object, 10);
    torch.m_FireAudioVolume = 0.4f;
}

void MakeSleepingBag(SceneObject& object) {
    // Done by hand and not through Make, which would also set an interaction text.
    object.Add<OutlinableZumo>();
    auto& bag = object.Add<Trekmont::SleepingBag>();
    // Both offsets count from the bag: 0.35 higher, and tipped by 35 degrees.
    bag.m_SleepPositionOffset = {0, 0.35f, 0};
    bag.m_SleepRotationOffset = {-35, 0, 0};
}

}  // namespace Velmora
