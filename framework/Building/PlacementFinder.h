#pragma once

#include <functional>

#include "engine/core/Math.h"

namespace Engine {
class Collider;
class SceneObject;
}  // namespace Engine

namespace Trekmont::BuildingSystem {

class Buildable;
class CharacterBuildController;
class Socket;

/// Finds where the piece in hand goes: into the socket nearest to the line of sight, or over the ground.
class PlacementFinder {
public:
    const CharacterBuildController& building;
    Buildable& piece;

    /// None when it fits no socket within range.
    Socket* FindSocket(float range) const;
    /// It would join another piece there, but out of the player's sight.
    bool JoinsUnseen(float range) const { return FindNearestToSight(range, nullptr, false); }
    void SnapToSocket(const Socket& socket) const;
    /// Returns what it stands on there, if anything.
    Engine::Collider* DoFreePlacement(float rotation) const;

private:
    const Engine::SceneObject& Eyes() const;
    Socket* FindNearestToSight(float range, const Buildable* only = nullptr, bool isSeen = true) const;
    Buildable* FindPieceInView(const Socket* socket) const;
    /// Asks the question as if the piece were in that socket.
    bool TestInSocket(const Socket& socket, const std::function<bool()>& question) const;
    bool IsFree(const Socket& socket) const;
    bool IsAbove(Engine::Vec3 way) const;
    bool IsAside(Engine::Vec3 way) const;
    bool IsSeen(bool orAbove = false) const;
    bool IsOverAnotherRoom() const;
    Socket* MeantSide(Socket& socket) const;
    float HeightOfBoards(Engine::Vec3 place) const;
    void SlideOffWalls() const;
};

}  // namespace Trekmont::BuildingSystem
