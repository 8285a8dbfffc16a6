#pragma once

#include "engine/core/Math.h"

namespace Engine {

class Collider;

struct Contact {
    Collider* other;
    Vec3 point;
    Vec3 normal;  // away from the other collider
    Vec3 relativeVelocity;
};

/// For components that want to know what touches them. Called on the collider's object and on its body's object. A
/// collider that is switched off or destroyed while touching also causes an exit.
class IContactListener {
public:
    virtual ~IContactListener() = default;
    virtual void OnTriggerEnter(Collider&) {}
    virtual void OnTriggerStay(Collider&) {}
    virtual void OnTriggerExit(Collider&) {}
    virtual void OnCollisionEnter(const Contact&) {}
    virtual void OnCollisionStay(const Contact&) {}
    virtual void OnCollisionExit(Collider&) {}
};

}  // namespace Engine
