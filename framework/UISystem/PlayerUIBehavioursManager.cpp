/*
 * Collects the screen elements below its object, gives them the player and then updates them on
 * each frame. If the player isn't initialised yet, this waits for his onInitialized event, and
 * OnFrame does nothing until then. Elements can also join and leave singly, and are attached or
 * detached on the spot.
 */
#include "framework/UISystem/PlayerUIBehavioursManager.h"

#include <algorithm>

#include "engine/core/Guard.h"
#include "engine/scene/SceneObject.h"
#include "framework/_Core/ICharacter.h"

namespace Trekmont::UISystem {

void PlayerUIBehavioursManager::AttachToPlayer(ICharacter* player) {
    // The same player again is ignored, or his elements would be attached twice.
    if (!player || m_AttachedPlayer == player) return;
    m_AttachedPlayer = player;
    if (player->IsInitialized()) {
        AttachBehaviours();
    } else {
        player->onInitialized.Add(this, &PlayerUIBehavioursManager::AttachBehaviours);
    }
}

void PlayerUIBehavioursManager::AttachBehaviours() {
    // Searched only while the list is empty; a later attachment uses the same elements.
    if (m_UIBehaviours.empty()) {
        for (auto* behaviour : Owner().GetAllInChildren<IPlayerUIBehaviour>(Engine::Inactive::Include)) {
            m_UIBehaviours.push_back(behaviour);
        }
    }
    // An element added meanwhile isn't in the copy, but AddBehaviour attaches it itself.
    for (const auto& behaviour : std::vector(m_UIBehaviours)) {  // a copy: an element may add or remove some
        Engine::Guarded(this, "player interface", [&] {
            behaviour->InitBehaviour(m_AttachedPlayer.Get());
            behaviour->OnAttachment();
        });
    }
}

void PlayerUIBehavioursManager::DetachFromPlayer(ICharacter* player) {
    if (!player || m_AttachedPlayer != player) return;
    for (const auto& behaviour : std::vector(m_UIBehaviours)) {
        if (behaviour) behaviour->OnDetachment();
    }
}

void PlayerUIBehavioursManager::AddBehaviour(IPlayerUIBehaviour& behaviour) {
    if (std::ranges::find(m_UIBehaviours, &behaviour) != m_UIBehaviours.end()) return;
    behaviour.InitBehaviour(m_AttachedPlayer.Get());
    behaviour.OnAttachment();
    // Listed only once attached: if OnAttachment throws, OnFrame doesn't get to see it.
    m_UIBehaviours.push_back(behaviour);
}

void PlayerUIBehavioursManager::RemoveBehaviour(IPlayerUIBehaviour& behaviour) {
    // An element that isn't listed gets no OnDetachment, so a second removal does nothing.
    if (std::erase(m_UIBehaviours, &behaviour) > 0) behaviour.OnDetachment();
}

void PlayerUIBehavioursManager::OnFrame() {
    if (!m_AttachedPlayer || !m_AttachedPlayer->IsInitialized()) return;
    // By index: an element may add another, which is updated in the same round.
    for (std::size_t i = 0; i < m_UIBehaviours.size(); ++i) {
        if (auto* behaviour = m_UIBehaviours[i].Get()) behaviour->OnInterfaceUpdate();
    }
}

void PlayerUIBehavioursManager::OnDisable() { DetachFromPlayer(m_AttachedPlayer.Get()); }

}  // namespace Trekmont::UISystem
