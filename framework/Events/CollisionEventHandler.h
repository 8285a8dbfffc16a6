/*
 * Passes contact callbacks on to events that carry no arguments. Listeners learn that a touch
 * began, lasts or has ended, but not what touched, nor where.
 */
#pragma once

#include "engine/core/Event.h"
#include "engine/physics/IContactListener.h"
#include "engine/scene/Component.h"

namespace Trekmont {

/// Tells others that something bumps into it.
class CollisionEventHandler : public Engine::Component, public Engine::IContactListener {
public:
    Engine::Event<> m_CollisionEnter;
    Engine::Event<> m_CollisionStay;
    Engine::Event<> m_CollisionExit;

    void OnCollisionEnter(const Engine::Contact&) override { m_CollisionEnter(); }
    void OnCollisionStay(const Engine::Contact&) override { m_CollisionStay(); }
    void OnCollisionExit(Engine::Collider&) override { m_CollisionExit(); }
};

}  // namespace Trekmont
