/*
 * Keeps the person at the desk in step with the books. FollowBooks compares the hired accountant
 * with the one that was spawned, and runs both on enabling and when the staff changes. Using the
 * desk only opens the screen for hiring.
 */
#include "legacy/Game/OfficeWorker/AccountantTable.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "legacy/Game/Managers/GameSettings.h"
#include "legacy/Game/OfficeWorker/Accountant.h"
#include "legacy/Game/OfficeWorker/AccountantUI.h"
#include "legacy/Game/OfficeWorker/OfficeBooks.h"

namespace Hollwick {

void AccountantTable::OnWake() { SetInteractionText({"Office", "Office staff"}); }

void AccountantTable::OnEnable() {
    WhileEnabled(OfficeBooks::Instance->OnStaffChanged, this, &AccountantTable::FollowBooks);
    // Covers an accountant who was hired before this object began to listen.
    FollowBooks();
}

void AccountantTable::OnInteract(Trekmont::ICharacter& character) {
    Interactable::OnInteract(character);
    AccountantUI::Instance->OpenUI(*this);
}

void AccountantTable::FollowBooks() {
    const auto* hired = OfficeBooks::Instance->Accountant();
    // WorkerGoToExit empties spawnedWorker, so the next line can fill the place in the same call:
    // if 2 is replaced by 3, 2 leaves and 3 appears.
    if (spawnedWorker && (!hired || hired->ID != spawnedID)) WorkerGoToExit();
    if (hired && !spawnedWorker) SpawnWorker(*hired);
}

void AccountantTable::SpawnWorker(const OfficeWorker& hired) {
    // Dismissed a moment ago, he may still be on his way out.
    for (const auto* accountant : Engine::Scenes::FindAll<Accountant>()) {
        // Only a leaver with this prefab's name is removed; others walk on.
        if (accountant->Owner().name == hired.prefab->Name()) accountant->Owner().Destroy();
    }
    spawnedWorker = hired.prefab->Make(accountantSpawnPoint->Position(), accountantSpawnPoint->Rotation());
    spawnedID = hired.ID;
}

void AccountantTable::WorkerGoToExit() {
    // The reference is cleared at once, so the desk counts as free while he is still walking out.
    if (const auto worker = std::exchange(spawnedWorker, nullptr)) {
        worker->Get<Accountant>()->GoToExit(*accountantExitPoint);
    }
}

}  // namespace Hollwick
