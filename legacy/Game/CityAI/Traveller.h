#pragma once

#include "engine/core/Ref.h"

namespace Engine {
class SceneObject;
}

namespace Hollwick {

/// Somebody who follows a `WalkPath`, on foot or in a car.
struct Traveller {
    Engine::Ref<Engine::SceneObject> object;
    float at = 0;  // metres along the way
    float speed = 0;
    float wanted = 0;  // the speed that he is changing to
    float pace = 1;    // when nothing is in his way
    float aside = 0;   // metres to the right of the way

    // On foot: what he found when he last looked ahead, and when he will look again.
    float freeAside = 0, freeSpeed = 0;
    float looksIn = 0;
    float waited = 0;  // seconds, for another person to pass
    bool isOnDetour = false;
    float toGo = 0;  // metres along the way, on a detour, until he is at freeAside

    // In a car.
    float spaceWanted = 0;  // metres he should leave free in front of him, by backing off
    float gaveWay = 0;      // metres that he has gone back from his farthest place
    float turn = 0;         // degrees to the right of the way, while he swings out
};

}  // namespace Hollwick
