/*
 * Builds a burning torch whose light, sound and flame are switched together by one
 * WieldableEffectsToggler. The flame and the glow hang on the grip and move with the hand, while
 * the crackling sits on the item itself. WieldableDurabilityDepleter wears the torch down, and its
 * events put the effects out or light them again. Drawing the torch also sets them, according to
 * whether it is worn out.
 */
#include "content/camp/Stations.h"
#include "content/camp/held/Held.h"
#include "content/parts/HeldParts.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/render/Light.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "framework/Audio/AudioEffect.h"
#include "framework/Effects/DancingFlames.h"
#include "framework/Effects/LightEffect.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/UISystem/MessageDisplayerUI.h"
#include "framework/Wieldables/Wieldable.h"
#include "framework/Wieldables/WieldableDurabilityDepleter.h"
#include "framework/Wieldables/WieldableEffectsToggler.h"

namespace Velmora::Held {

using Engine::SceneObject;
using namespace HeldParts;
using namespace Trekmont::WieldableSystem;

namespace {

// The half scale sits on a parent of its own, so the flame model below keeps its own transform for
// whatever else sets it.
Trekmont::DancingFlames& AddFlame(SceneObject& grip) {
    constexpr float Top = 0.34f;
    auto& small = grip.AddChild("small");
    small.SetLocalPosition({0, Top, 0});
    small.SetLocalScale(0.5f);
    return AddHeldModel(small, "torch/torch_flame").Add<Trekmont::DancingFlames>();
}

Trekmont::LightEffect& AddGlow(SceneObject& grip) {
    auto& object = grip.AddChild("glow");
    object.SetLocalPosition({0, 0.5f, 0});
    AddFlicker(object, 1.1f, 2.4f);
    // AddFlicker has to come first: the LightEffect is not added here, and the pointer is used
    // without a check.
    auto& glow = *object.Get<Trekmont::LightEffect>();
    // A child of the glow, so its place counts from there: 0.5 - 0.12 = 0.38 up the grip, just
    // above the foot of the flame at 0.34.
    auto& onHand = object.AddChild("on the hand");
    onHand.SetLocalPosition({-0.05f, -0.12f, -0.3f});  // on the visible side
    onHand.Add<Engine::Light>().inHands = true;
    glow.m_Noise.Intensity = 0.35f;  // calmer than a camp fire: it moves with the hand already
    return glow;
}

// Goes on the item, which needs no place of its own for this, and returns the effect rather than
// the source so that the toggler can switch it.
Trekmont::AudioEffect& AddCrackling(SceneObject& item) {
    auto& sound = item.Add<Engine::AudioSource>();
    sound.clip = Engine::AudioClip::Load("campfire");
    sound.loop = sound.playOnWake = true;
    auto& crackling = item.Add<Trekmont::AudioEffect>();
    crackling.m_PlayOnAwake = true;
    crackling.m_Volume = 0.22f;
    crackling.m_Noise = {.Enabled = true, .Intensity = 0.4f, .Speed = 2.5f};
    return crackling;
}

}  // namespace

/// Burns for four minutes in the hand.
const Engine::Template Torch("Held torch", [](SceneObject& item) {
    item.Add<Trekmont::TMQEventHandler>().Declare({"On Equip", "On Holster"});
    auto& torch = item.Add<Wieldable>();
    torch.m_BaseWeight = 0.5f;
    MakeDrawable(torch);

    auto& grip = AddGrip(item, {0.34f, -0.21f, 0.92f}, {12, 0, 6}, 0.6f);
    AddHeldModel(grip, "tools/hand_torch");
    AddHand(grip, Hand::Right, Forearm::Low, {});

    // The lists are filled while the parts are being built, so the grip must be there before this.
    auto& fire = item.Add<WieldableEffectsToggler>();
    fire.m_LightEffects = {AddGlow(grip)};
    fire.m_AudioEffects = {AddCrackling(item)};
    fire.m_Particles = {AddFlame(grip)};
    auto& burning = item.Add<WieldableDurabilityDepleter>();
    // At this rate 100 points last 250 seconds, and four minutes use up 96.
    burning.m_DurabilityPerSecond = 0.4f;
    burning.m_DurabilityDepletedSound = Sound("slide", 0.6f);  // it hisses
    // The message is tied to running out, so it is not shown again when a spent torch is drawn.
    burning.m_OnDurabilityDepleted.Add(&fire, [&fire] {
        fire.DisableEffects();
        Trekmont::UISystem::MessageDisplayerUI::PushMessageByStringMessage({"General1", "Torch out"}, false);
    });
    burning.m_OnDurabilityRestored.Add(&fire, &WieldableEffectsToggler::EnableEffects);
    // Asks about the wear at each drawing, so a spent torch comes up dark and one with some left
    // comes up lit, whatever state the effects were in before.
    torch.onEquippingStarted.Add(&fire, [&torch, &fire] {  // he may have several on his belt
        if (torch.IsWornOut()) fire.DisableEffects(false);
        else fire.EnableEffects();
    });
});

}  // namespace Velmora::Held
