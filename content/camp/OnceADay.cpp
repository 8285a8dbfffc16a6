/*
 * Allows an Interactable one use between two ShopOpens events: OnWake hooks a callback that
 * switches it off when it is used, and OnEnable subscribes to the event that switches it on again.
 */
#include "content/camp/OnceADay.h"

#include "engine/scene/SceneObject.h"
#include "framework/Interaction/Interactable.h"
#include "framework/World/WorldEvents.h"

namespace Velmora {

using Trekmont::Interactable;

void OnceADay::OnWake() {
    auto& use = *Owner().Get<Interactable>();
    use.m_OnInteractCallback.Add(this, [&use](Trekmont::ICharacter&) { use.SetInteractionEnabled(false); });
}

void OnceADay::OnEnable() {
    WhileEnabled(Trekmont::WorldManagement::WorldEvents::ShopOpens,
                 [this] { Owner().Get<Interactable>()->SetInteractionEnabled(true); });
}

// The Interactable's own switch is the whole state, so one bool is enough.
Engine::ValueList OnceADay::SaveMembers() { return {Owner().Get<Interactable>()->InteractionEnabled()}; }
void OnceADay::LoadMembers(const Engine::ValueList& members) {
    Owner().Get<Interactable>()->SetInteractionEnabled(members.at(0).As<bool>());
}

}  // namespace Velmora
