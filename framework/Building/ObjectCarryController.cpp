/*
 * Keeps a count of one kind of carriable in a character's hands. Picking up, dropping and building
 * all change it through SetCount, which tells the listeners. A count of zero marks empty hands;
 * the definition pointer stays set after that. Loading just stores the saved count, and Resume
 * picks the pieces up again later.
 */
#include "framework/Building/ObjectCarryController.h"

#include <algorithm>
#include <utility>

#include "framework/Building/BuildablePreview.h"
#include "framework/Building/CarriableDefinition.h"
#include "framework/Building/IStructureDetector.h"

namespace Trekmont::BuildingSystem {

bool ObjectCarryController::TryCarryObject(const CarriableDefinition* definition) {
    if (!definition) return false;
    const bool starts = m_CarriedObjectsCount == 0;
    // Hands that hold something take the same definition again, and only below its limit: with a
    // limit of 2, a third piece is refused.
    if (!starts && (definition != m_CarriedObject || m_CarriedObjectsCount >= definition->m_MaxCarryCount))
        return false;
    if (starts) {
        // Set before the event, so that listeners can already ask what is carried. The count is
        // still 0 at that moment.
        m_CarriedObject = definition;
        onObjectCarryStart();
    }
    SetCount(m_CarriedObjectsCount + 1);
    definition->m_CarrySound.Play2D();
    return true;
}

void ObjectCarryController::SetCount(int count) {
    constexpr int Most = 24;
    // Taking away more than is held ends at zero: 2 carried less 5 gives 0, not -3.
    count = std::clamp(count, 0, Most);
    if (count == m_CarriedObjectsCount) return;
    m_CarriedObjectsCount = count;
    onCarriedCountChanged(count);
}

void ObjectCarryController::RemoveCarriable(int amount) {
    if (m_CarriedObjectsCount == 0) return;
    SetCount(m_CarriedObjectsCount - amount);
    TryEndObjectCarrying();
}

void ObjectCarryController::TryEndObjectCarrying() {
    if (m_CarriedObjectsCount == 0) onObjectCarryEnd();
}

void ObjectCarryController::DropCarriedObjects(int amount) {
    if (m_CarriedObjectsCount == 0) return;
    for (int i = 0; i < amount; ++i) {
        DropObject(m_CarriedObject->m_DropSettings, m_CarriedObject->m_Carriable, DropHeightMod());
    }
    RemoveCarriable(amount);
}

void ObjectCarryController::UseCarriedObject() {
    if (m_CarriedObjectsCount == 0) return;
    const auto* detector = GetModule<IStructureDetector>();
    auto* site = detector ? detector->StructureInView() : nullptr;
    const auto* material = m_CarriedObject->m_BuildMaterial.GetMaterial();
    // The structure must accept the material first; without one in view, or after a refusal, the
    // piece stays in hand.
    if (site && material && site->TryAddBuildingMaterial(*material)) RemoveCarriable(1);
    TryEndObjectCarrying();
}

Engine::ValueList ObjectCarryController::SaveMembers() {
    return {m_CarriedObject ? m_CarriedObject->m_Id : -1, m_CarriedObjectsCount};
}

void ObjectCarryController::LoadMembers(const Engine::ValueList& members) {
    m_CarriedObject = CarriableDefinition::GetCarriableWithId(members.at(0).As<int>());
    savedCount = members.at(1).As<int>();
}

void ObjectCarryController::Resume(LoadStep step) {
    if (step != LoadStep::People) return;  // earlier, the tool from his belt would replace it in his hands
    // The exchange clears savedCount, so a second call picks up nothing. A refusal, as for a null
    // definition, ends the loop early.
    for (int left = std::exchange(savedCount, 0); left > 0 && TryCarryObject(m_CarriedObject); --left) {
    }
}

}  // namespace Trekmont::BuildingSystem
