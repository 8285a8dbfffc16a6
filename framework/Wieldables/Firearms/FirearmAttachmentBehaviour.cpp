/*
 * Finds the firearm that a part belongs to and switches the part on or off. The helpers for
 * effects and sounds skip an effect or an audio player that isn't set.
 */
#include "framework/Wieldables/Firearms/FirearmAttachmentBehaviour.h"

#include "engine/scene/SceneObject.h"
#include "framework/Audio/IAudioPlayer.h"
#include "framework/Wieldables/Firearms/Firearm.h"
#include "framework/Wieldables/WieldableEffectBehaviour.h"

namespace Trekmont::WieldableSystem {

void FirearmAttachmentBehaviour::OnWake() {
    // Must come before SwitchOn, because the OnEnable of the ammo parts already uses m_Firearm.
    m_Firearm = Owner().GetInParents<Firearm>();
    SwitchOn(m_AttachOnStart);
}

void FirearmAttachmentBehaviour::SwitchOn(bool on) {
    if (m_EnableMode == EnableMode::SceneObject) Owner().SetActive(on);
    else SetEnabled(on);
}

void FirearmAttachmentBehaviour::DoEffect(const Engine::Ref<WieldableEffectBehaviour>& effect) const {
    if (effect) effect->DoEffect(*m_Firearm->Character());
}

void FirearmAttachmentBehaviour::PlaySounds(const std::vector<std::shared_ptr<ISound>>& sounds) const {
    if (m_Firearm->AudioPlayer) m_Firearm->AudioPlayer->PlaySounds(sounds);
}

}  // namespace Trekmont::WieldableSystem
