/*
 * Makes the pieces that held items are built from: a moving grip, models and hands that hang on
 * it, and delayed sounds. The grip carries the moves for equipping and holstering, so its children
 * need none of their own. Both hands go through AddHeldModel and are treated like any other model.
 */
#include "content/camp/held/HeldParts.h"

#include "content/data/Palette.h"
#include "content/furniture/Props.h"
#include "engine/audio/AudioClip.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/Audio/DelayedSoundRandom.h"
#include "framework/Wieldables/FPWieldableAnimator.h"

namespace Velmora::HeldParts {

using Engine::SceneObject;
using Engine::Vec3;

SceneObject& AddGrip(SceneObject& item, Vec3 place, Vec3 turn) {
    constexpr Vec3 Down{0.06f, -0.55f, -0.10f}, Tilted{48, 0, 14};
    auto& grip = item.AddChild("grip");
    grip.SetLocalPosition(place);
    grip.SetLocalEuler(turn);
    // Equipping starts 0.55 below, rises 12 mm too far by 0.26 seconds and settles at 0.42.
    // Holstering ends in the same Down and Tilted pose, so the item leaves the way it came.
    grip.Add<Trekmont::WieldableSystem::FPWieldableAnimator>().m_Moves = {
        {"On Equip", {{0, Down, Tilted}, {0.26f, {0, 0.012f, 0}, {-4, 0, 0}}, {0.42f}}, {}},
        {"On Holster", {{0.3f, Down, Tilted}}, {}},
    };
    return grip;
}

SceneObject& AddHeldModel(SceneObject& parent, std::string_view model, Vec3 place, Vec3 turn) {
    // The model is placed with a plain 0 for its turn, and the full turn on three axes is set
    // afterwards.
    auto& object = AddModel(parent, model, place, 0, Cloth("coral", "cream"));
    object.SetLocalEuler(turn);
    // The model's own object needs a MeshRenderer, not just a child of it.
    object.Get<Engine::MeshRenderer>()->inHands = true;
    return object;
}

SceneObject& AddRightHand(SceneObject& grip, Vec3 place, Vec3 turn) {
    return AddHeldModel(grip, "hands/right", place, turn);
}
SceneObject& AddLeftHand(SceneObject& grip, Vec3 place, Vec3 turn) {
    return AddHeldModel(grip, "hands/left", place, turn);
}

std::shared_ptr<Trekmont::ISound> Sound(const char* clip, float volume, float delay) {
    // A new object for each call, so its volume and delay can be changed without touching another
    // item's sound.
    auto sound = std::make_shared<Trekmont::DelayedSoundRandom>();
    sound->m_Clips = {Engine::AudioClip::Load(clip)};
    sound->m_Volume = volume;
    sound->m_PitchJitter = 0.08f;
    sound->m_Delay = delay;
    return sound;
}

}  // namespace Velmora::HeldParts
