#pragma once

#include <vector>

#include "engine/core/Event.h"
#include "engine/physics/Layers.h"
#include "engine/scene/Component.h"
#include "engine/storage/Record.h"
#include "framework/Audio/SoundPlayer.h"
#include "framework/Building/BuildableActivationState.h"
#include "framework/Building/SocketType.h"
#include "framework/SaveSystem/ISaveableComponent.h"

namespace Engine {
class Collider;
class Template;
}  // namespace Engine

namespace Trekmont::BuildingSystem {

class Buildable;

/// Pieces that hold each other, below one object. It saves them all; they aren't saved as objects of their own.
class StructureManager : public Engine::Component, public ISaveableComponent {
public:
    struct SocketState : Engine::Record {
        SocketType OccupiedSpaces = SocketType::None;
        void Visit(Engine::Fields& fields) override { fields("OccupiedSpaces", OccupiedSpaces); }
    };
    struct BuildableData : Engine::Record {
        int Id = 0;
        Engine::Vec3 Position{0};
        Engine::Quat Rotation = Engine::NoRotation;
        std::vector<SocketState> Sockets;
        BuildableActivationState State{};

        BuildableData() = default;
        explicit BuildableData(const Buildable& part);
        void Visit(Engine::Fields& fields) override;
    };

    SoundPlayer m_BuildAudio;
    Engine::LayerMask m_BuildableMask = 0;  // where sockets are
    Engine::Event<Buildable&> onPartAdded;
    Engine::Event<Buildable&> onPartRemoved;

    /// In the order in which they were added.
    const std::vector<Engine::Ref<Buildable>>& Buildables() const { return m_Buildables; }
    bool HasCollider(const Engine::Collider& collider) const;
    void PlayBuildEffects() { m_BuildAudio.Play2D(); }
    /// A copy of the piece, which begins as a preview. Without the event, nobody will bring its materials.
    Buildable& AddPart(const Engine::Template& piece, Engine::Vec3 position, Engine::Quat rotation,
                       bool raiseAddEvent = true);
    /// Without the event, its materials still count as missing.
    void RemovePart(Buildable& buildable, bool raiseRemoveEvent = true);

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;

private:
    Buildable& Make(const Engine::Template& piece, Engine::Vec3 position, Engine::Quat rotation);
    void Restore(const BuildableData& data);
    void RemoveBuildableFromSocket(Buildable& buildable) const;

    std::vector<Engine::Ref<Buildable>> m_Buildables;
    BuildableActivationState m_ActivationState = BuildableActivationState::Preview;
};

}  // namespace Trekmont::BuildingSystem
