/*
 * Starts and stops the lights, sounds and flames of three lists together. A list may be empty, but
 * its entries must be set, because the loops call through them unchecked.
 */
#include "framework/Wieldables/WieldableEffectsToggler.h"

#include "framework/Audio/AudioEffect.h"
#include "framework/Effects/DancingFlames.h"
#include "framework/Effects/LightEffect.h"

namespace Trekmont::WieldableSystem {

void WieldableEffectsToggler::EnableEffects() {
    for (const auto& light : m_LightEffects) light->Play(true);
    for (const auto& sound : m_AudioEffects) sound->Play();
    for (const auto& particles : m_Particles) particles->Play();
}

// The same fade choice goes to all three kinds.
void WieldableEffectsToggler::DisableEffects(bool fadeOut) {
    for (const auto& light : m_LightEffects) light->Stop(fadeOut);
    for (const auto& sound : m_AudioEffects) sound->Stop(fadeOut);
    for (const auto& particles : m_Particles) particles->Stop(fadeOut);
}

}  // namespace Trekmont::WieldableSystem
