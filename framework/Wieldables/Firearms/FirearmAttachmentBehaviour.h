#pragma once

#include <memory>
#include <vector>

#include "engine/scene/Component.h"
#include "framework/Wieldables/Firearms/IFirearmAttachment.h"

namespace Trekmont {

class ISound;

namespace WieldableSystem {

class Firearm;
class WieldableEffectBehaviour;

/// One exchangeable part of a firearm, on the firearm's object or below it. Each of the six kinds of parts is a base
/// class of its own, and each way to do its work a short class below that. A part that is switched on takes its place
/// on the firearm by itself.
class FirearmAttachmentBehaviour : public Engine::Component, public virtual IFirearmAttachment {
public:
    /// What attaching switches on: the part's own component, or its whole object with its model and all.
    enum class EnableMode : int { Component = 0, SceneObject = 1 };
    EnableMode m_EnableMode = EnableMode::Component;
    bool m_AttachOnStart = false;

    void Attach() override { SwitchOn(true); }
    void Detach() override { SwitchOn(false); }

    void OnWake() override;

protected:
    void DoEffect(const Engine::Ref<WieldableEffectBehaviour>& effect) const;
    void PlaySounds(const std::vector<std::shared_ptr<ISound>>& sounds) const;

    Engine::Ref<Firearm> m_Firearm;

private:
    void SwitchOn(bool on);
};

}  // namespace WieldableSystem
}  // namespace Trekmont
