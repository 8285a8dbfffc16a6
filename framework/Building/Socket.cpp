/*
 * Keeps, for one joint, which pieces fit, where they go and what space is taken. SupportsBuildable
 * checks a candidate against flags and offsets, HasSpaceForBuildable against the colliders around;
 * OccupySpaces and UnoccupySpaces then change the flags. OnWake has to run before Parent is used,
 * since it finds the owning piece.
 */
#include "framework/Building/Socket.h"

#include <algorithm>

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Building/Buildable.h"

namespace Trekmont::BuildingSystem {

void Socket::OnWake() {
    auto& sphere = Owner().Add<Engine::SphereCollider>();
    sphere.SetRadius(m_Radius);
    sphere.SetTrigger(true);
    m_ParentBuildable = Owner().GetInParents<Buildable>();
}

const Socket::PieceOffset* Socket::GetBuildableOffset(const std::string& name) const {
    const auto found = std::ranges::find_if(m_PieceOffsets, [&](const PieceOffset& offset) {
        return offset.m_Buildable && offset.m_Buildable->Prototype().Get<Placeable>()->m_PlaceableName == name;
    });
    return found == m_PieceOffsets.end() ? nullptr : &*found;
}

// The offset is turned with the parent piece; the socket's own rotation plays no part.
Engine::Vec3 Socket::PlaceOf(const PieceOffset& offset) const {
    return Owner().Position() + Parent().Owner().VectorToWorld(offset.m_PositionOffset);
}

// With Wall and Door taken the set is 4 + 128 = 132: a piece that needs Wall is refused, one that
// needs Floor (8) goes on to the offset check.
bool Socket::SupportsBuildable(const Buildable& buildable) const {
    return !Has(m_OccupiedSpaces, buildable.m_NeededSpace) && GetBuildableOffset(buildable.m_PlaceableName);
}

bool Socket::HasSpaceForBuildable(Engine::LayerMask mask) const {
    // No overlap at all counts as free, as all_of is true for an empty list.
    return std::ranges::all_of(Engine::Physics::OverlapSphere(Owner().Position(), m_Radius, mask),
                               [this](const auto* collider) { return Parent().HasCollider(*collider); });
}

bool Socket::OccupySpaces(Buildable& buildable) {
    if (Has(m_OccupiedSpaces, buildable.m_SpacesToOccupy)) return false;
    buildable.SetOccupiedSocketPosition(Owner().Position());
    m_OccupiedSpaces = SetFlag(m_OccupiedSpaces, buildable.m_SpacesToOccupy);
    return true;
}

bool Socket::UnoccupySpaces(Buildable& buildable) {
    if (!Has(m_OccupiedSpaces, buildable.m_SpacesToOccupy)) return false;
    buildable.SetOccupiedSocketPosition({0, 0, 0});
    m_OccupiedSpaces = UnsetFlag(m_OccupiedSpaces, buildable.m_SpacesToOccupy);
    return true;
}

}  // namespace Trekmont::BuildingSystem
