/*
 * Turns the object's place into spawn data, with its own rotation for a first spawn point and
 * otherwise a random turn about the vertical axis, without any tilt.
 */
#include "framework/_Core/SpawnPoint.h"

#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"
#include "framework/_Core/SpawnPointData.h"

namespace Trekmont {

SpawnPointData SpawnPoint::GetSpawnPoint() const {
    return {Owner().Position(),
            firstSpawnPoint ? Owner().Rotation() : Engine::FromEuler({0, Engine::Random::Range(0.0f, 360.0f), 0})};
}

}  // namespace Trekmont
