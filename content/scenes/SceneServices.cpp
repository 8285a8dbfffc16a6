/*
 * Creates the objects that work behind a scene: saving and levels, the black cover for fades,
 * sound, picture grading, advertising, reflections and the sounds of surfaces. AddSceneServices
 * bundles cover, picture, sound, advertising and counting; the others are called on their own,
 * because they belong to the run as a whole or need something from the caller. The pattern is the
 * same throughout: make an object, add components, and store the references in the manager that
 * uses them.
 */
#include "content/scenes/SceneServices.h"

#include "AdsNetwork/AdsInitializer.h"
#include "content/data/PlayerSettings.h"
#include "content/screens/MobileOverlay.h"
#include "content/screens/ScreenParts.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/render/PostVolume.h"
#include "engine/render/ReflectionProbe.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Ui.h"
#include "engine/ui/WorldCover.h"
#include "framework/Audio/AudioManager.h"
#include "framework/Pooling/ObjectPoolManager.h"
#include "framework/Pooling/PoolingManager.h"
#include "framework/SaveSystem/GeneralSave.h"
#include "framework/SaveSystem/LevelManager.h"
#include "framework/Surfaces/SurfaceManager.h"
#include "framework/UISystem/FadeScreenUI.h"
#include "framework/UISystem/Swings.h"
#include "framework/World/PostProcessingManager.h"
#include "framework/World/TimeOfDayGrading.h"
#include "framework/World/WorldManager.h"
#include "legacy/SDK/GAZumo.h"

namespace Velmora {
namespace {

using Engine::SceneObject;

/// Lies in front of every other screen.
void AddAdvertising(SceneObject& object) {
    // Must stay above the cover's 700, or a fade would hide the advertisements' messages.
    object.Add<Engine::Canvas>().order = 800;
    auto& ads = object.Add<AdsInitializer>();
    auto& ground = Engine::Ui::AddBox(object, "ground", {.fill = {0, 0, 0, 0.45f}}).Owner();
    ground.Get<Engine::Rect>()->Fill();
    ground.SetActive(false);
    auto& popup = Engine::Ui::AddPanel(object, "no internet").Owner();
    popup.Get<Engine::Rect>()->Sized(460, 150);
    // Hidden twice over, by scale and by being inactive: whoever shows the message has to raise
    // the scale as well as activate it.
    popup.SetLocalScale(0);
    popup.SetActive(false);
    auto& label = Engine::Ui::AddLabel(popup, "text", {"General", "No internet"}, 22, "textOnDark");
    label.align = Engine::Align::Centre;
    label.wraps = true;
    label.Owner().Get<Engine::Rect>()->Fill(24);
    ads.bgNotInternetPopUp = ground;
    ads.notInternetPopUp = popup;
}

/// A landing sounds like both feet at once.
Trekmont::Surfaces::SurfaceInfo Surface(const char* name, std::string_view step) {
    Trekmont::Surfaces::SurfaceInfo surface;
    surface.name = name;
    auto& soft = surface.SoftFootstepEffect.AudioEffect;
    auto& hard = surface.HardFootstepEffect.AudioEffect;
    auto& fall = surface.FallImpactEffect.AudioEffect;
    soft = {step};
    // Copies the step as it stands, so this has to come after the clip is set and before the
    // volumes and pitch are changed. The soft step keeps the default volume; the landing is the
    // loudest and, at pitch 0.8, deeper.
    hard = fall = soft;
    hard.m_Volume = 0.85f;
    fall.m_Volume = 1;
    fall.m_Pitch = 0.8f;
    // Blows of all three kinds share one sound on each surface, with nothing for the effect's
    // second member.
    surface.BulletHitEffect = surface.SlashEffect = surface.StabEffect = {{"place_hard"}, nullptr};
    return surface;
}

}  // namespace

void AddRunServices(Engine::Scene& scene) {
    auto& levels = scene.Add("level manager");
    levels.Add<Trekmont::LevelManager>();
    levels.Add<Trekmont::GeneralSave>();
    AddMobileOverlay(scene.Add("overlay"));
    AddPlayerSettings(scene.Add("player settings"));
}

/// In front of everything but advertisements.
void AddCover(Engine::Scene& scene) {
    auto& object = scene.Add("cover");
    object.Add<Engine::Canvas>().order = 700;
    auto& cover = Engine::Ui::AddBox(object, "black", {.fill = {0, 0, 0, 1}}).Owner();
    cover.Get<Engine::Rect>()->Fill();
    auto& group = cover.Add<Engine::CanvasGroup>();
    // The box is fully black, and only the group's alpha decides how much of it shows. It starts
    // clear and lets the pointer through; otherwise it would swallow presses meant for the screens
    // beneath it.
    group.alpha = 0;
    group.blocksPointer = false;
    cover.Add<Engine::WorldCover>();
    auto& fade = object.Add<Trekmont::UISystem::FadeScreenUI>();
    fade.m_CanvasGroup = group;

    // A child of the cover, so it lies under the same group and fades in and out with the black.
    auto& loading = Engine::Ui::Column(cover, "loading", 8);
    loading.Get<Engine::Rect>()->Sized(400, 130);
    loading.Get<Engine::Stack>()->across = Engine::Stack::Place::Middle;
    Engine::Ui::AddIcon(loading, "hanger", "hanger", 72, "accent").Owner().Add<Trekmont::UISystem::Swings>();
    ScreenParts::AddText(loading, "Loading", 22);
    fade.loadingGameObject = loading;
}

void AddSound(Engine::Scene& scene) {
    auto& object = scene.Add("sound");
    auto& manager = object.Add<Trekmont::AudioManager>();
    auto& interface = object.Add<Engine::AudioSource>();
    interface.group = "Interface";
    manager.m_2DAudioSource = interface;
    // With the interface's own, four sources sit on one object. Looking one up by type could not
    // tell them apart, so the manager is given each of them directly.
    for (int i = 0; i < 3; ++i) manager.effectAudioSources.push_back(object.Add<Engine::AudioSource>());
    using Trekmont::SoundEffectType;
    manager.soundEffectsHolder.soundEffects = {
        {SoundEffectType::Package, Engine::AudioClip::Load("package")},
        {SoundEffectType::Unpackage, Engine::AudioClip::Load("unpackage")},
    };
}

void AddPicture(Engine::Scene& scene) {
    auto& object = scene.Add("picture");
    auto& manager = object.Add<Trekmont::WorldManagement::PostProcessingManager>();
    // The two volumes are of one type, so each gets its own child object and its own field in the
    // manager.
    manager.m_WorldVolume = object.AddChild("world").Add<Engine::PostVolume>();
    manager.m_OverlayVolume = object.AddChild("overlay").Add<Engine::PostVolume>();
    object.Add<Trekmont::WorldManagement::TimeOfDayGrading>();
}

void AddSceneServices(Engine::Scene& scene) {
    // The order of these calls does not settle what lies in front; the canvases' numbers do, 700
    // for the cover and 800 for advertising.
    AddCover(scene);
    AddPicture(scene);
    AddSound(scene);
    AddAdvertising(scene.Add("advertising"));
    scene.Add("counting").Add<GAZumo>();
}

void AddReflections(Engine::Scene& scene, Trekmont::WorldManagement::WorldManager& clock, Engine::Vec3 place) {
    auto& object = scene.Add("reflections");
    object.SetPosition(place);
    // The probe is handed to the world manager, so that manager has to exist before this is
    // called.
    clock.m_Reflections.ReflectionProbe = object.Add<Engine::ReflectionProbe>();
}

Trekmont::Surfaces::SurfaceManager& AddSurfaces(Engine::Scene& scene) {
    scene.Add("effects").Add<Trekmont::PoolingManager>();
    scene.Add("furniture pool").Add<Trekmont::ObjectPoolManager>();
    auto& manager = scene.Add("surfaces").Add<Trekmont::Surfaces::SurfaceManager>();
    // Tin has no step of its own and borrows the one for stone.
    manager.m_Surfaces = {Surface("Wood", "step_wood"),   Surface("Soft", "step_soft"),
                          Surface("Stone", "step_stone"), Surface("Earth", "step_earth"),
                          Surface("Grass", "step_grass"), Surface("Tin", "step_stone")};
    // Each surface answers to the terrain layer of its own name, so renaming one here means
    // renaming the layer too. The default below must also be one of these names.
    for (auto& surface : manager.m_Surfaces) surface.RegisteredTerrainLayers = {surface.name};
    manager.m_DefaultSurface = "Wood";
    manager.m_SpatializeAudio = true;
    // At three steps a second, each released after 1, three are in use at once: 3 × 1 = 3. A
    // faster run or a longer delay needs a larger pool, since the smallest and largest sizes are
    // equal.
    manager.m_MinPoolSize = manager.m_MaxPoolSize = 3;  // steps a second, at a run
    manager.m_AutoReleaseDelay = 1;
    return manager;
}

}  // namespace Velmora
