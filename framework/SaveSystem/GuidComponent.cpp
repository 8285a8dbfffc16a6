/*
 * Keeps ids unique among woken components through one shared table from id to holder. Claim enters
 * a component, Release takes it out, and SetGuid does both around a change.
 */
#include "framework/SaveSystem/GuidComponent.h"

#include <unordered_map>

namespace Trekmont {
namespace {

std::unordered_map<Guid, Engine::Ref<const GuidComponent>>& Holders() {
    static auto* holders = new std::unordered_map<Guid, Engine::Ref<const GuidComponent>>;
    return *holders;
}

}  // namespace

void GuidComponent::OnWake() { Claim(); }
void GuidComponent::OnDestroy() { Release(); }

void GuidComponent::SetGuid(const Guid& value) {
    if (value == guid) return;
    Release();
    guid = value;
    // Before waking, the id is only stored; OnWake claims it later.
    if (HasWoken()) Claim();
}

void GuidComponent::Claim() {
    if (guid.IsEmpty()) guid = Guid::New();
    // Creates an empty entry if there is none, which counts as free.
    auto* holder = &Holders()[guid];
    if (*holder && *holder != this) {
        guid = Guid::New();
        holder = &Holders()[guid];
    }
    *holder = this;
}

void GuidComponent::Release() {
    const auto held = Holders().find(guid);
    // A component that never claimed its id may share it with the real holder, whose entry must
    // stay.
    if (held != Holders().end() && held->second == this) Holders().erase(held);
}

}  // namespace Trekmont
