#pragma once

#include <string>
#include <vector>

#include "engine/core/Math.h"
#include "engine/physics/Layers.h"
#include "engine/scene/Component.h"
#include "framework/Building/SocketType.h"

namespace Engine {
class Template;
}

namespace Trekmont::BuildingSystem {

class Buildable;

/// A place on a piece where others can be joined to it.
class Socket : public Engine::Component {
public:
    struct PieceOffset {
        const Engine::Template* m_Buildable = nullptr;
        Engine::Vec3 m_PositionOffset{1};  // from the socket, in the space of the piece that has it
        Engine::Vec3 m_RotationOffset{0};  // degrees
    };
    std::vector<PieceOffset> m_PieceOffsets;
    float m_Radius = 1;
    Engine::Ref<Socket> m_OtherSide;  // the same place, on the side of the next room

    /// The piece it belongs to.
    Buildable& Parent() const { return *m_ParentBuildable; }
    SocketType OccupiedSpaces() const { return m_OccupiedSpaces; }
    void SetOccupiedSpaces(SocketType occupiedSpaces) { m_OccupiedSpaces = occupiedSpaces; }

    /// How that piece is joined here; none when it doesn't fit.
    const PieceOffset* GetBuildableOffset(const std::string& name) const;
    /// In the world.
    Engine::Vec3 PlaceOf(const PieceOffset& offset) const;
    bool SupportsBuildable(const Buildable& buildable) const;
    /// Only its own piece is near.
    bool HasSpaceForBuildable(Engine::LayerMask mask) const;
    /// Both return false when there was nothing to change.
    bool OccupySpaces(Buildable& buildable);
    bool UnoccupySpaces(Buildable& buildable);

    void OnWake() override;

private:
    Engine::Ref<Buildable> m_ParentBuildable;
    SocketType m_OccupiedSpaces = SocketType::None;
};

}  // namespace Trekmont::BuildingSystem
