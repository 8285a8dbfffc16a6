/*
 * Turns the touches of a physics step into enter, stay and exit calls for listeners. Note collects
 * them in a map with one entry per pair, Settle compares them with what listeners already know,
 * and TellAll delivers the news, so a step needs them in this order. Leave ends a collider's pairs
 * outside that order. Both shapes count their entries in `touches`, which has to keep matching the
 * map.
 */
#include "engine/physics/ContactTracker.h"

#include <utility>
#include <vector>

#include "engine/core/Guard.h"
#include "engine/physics/Collider.h"
#include "engine/physics/IContactListener.h"
#include "engine/physics/PlacedShape.h"
#include "engine/physics/Rigidbody.h"

namespace Engine {
namespace {

template <class Call>
void ForListenersOn(const SceneObject& object, Call&& call) {
    if (!object.IsActive()) return;
    for (std::size_t i = 0; i < object.Components().size(); ++i) {  // listeners may add components
        auto* component = object.Components()[i].get();
        auto* listener = dynamic_cast<IContactListener*>(component);
        if (listener && component->HasWoken()) Guarded(component, "contact", [&] { call(*listener); });
    }
}

template <class Call>
void ForListenersOf(const Collider& collider, Call&& call) {
    const auto* body = collider.AttachedBody();
    ForListenersOn(collider.Owner(), call);
    // A body on the collider's own object was served by the call above; its listeners would hear
    // everything twice.
    if (body && &body->Owner() != &collider.Owner()) ForListenersOn(body->Owner(), call);
}

}  // namespace

void ContactTracker::Note(PlacedShape& a, PlacedShape& b, Kind kind, const TouchDetails& details) {
    // The smaller id comes first, so that 9 and 4 land in the same entry as 4 and 9. Normal and
    // velocity are relative and flip with the swap; the point doesn't.
    if (a.collider.InstanceId() > b.collider.InstanceId()) {
        return Note(b, a, kind, {details.point, -details.normal, -details.relativeVelocity});
    }
    const auto [found, isNew] =
        touches.try_emplace({a.collider.InstanceId(), b.collider.InstanceId()}, Touch{&a, &b, kind, details});
    if (isNew) {
        ++a.touches;
        ++b.touches;
    }
    found->second.details = details;
    found->second.noted = true;
}

void ContactTracker::Settle(bool collisionsWereLookedAt) {
    for (auto& [key, touch] : touches) {
        const bool noted = std::exchange(touch.noted, false);
        const bool inside = touch.kind == Kind::Inside;
        // Inside pairs count as looked at if one of the two is marked as moved, so the marks must
        // still be set here.
        const bool lookedAt = inside ? touch.a->moved.index >= 0 || touch.b->moved.index >= 0 : collisionsWereLookedAt;
        // A new pair gives Enter, then Stay while it is noted, then Exit once a look doesn't find
        // it. If nobody looked, a pair already told gets Stay when it is Inside, but None when it
        // is a collision.
        touch.news = !noted && lookedAt ? Phase::Exit
                     : !touch.told      ? Phase::Enter
                     : inside || noted  ? Phase::Stay
                                        : Phase::None;
    }
}

void ContactTracker::TellAll() {
    // Listeners may switch colliders off, so that any entry may vanish meanwhile.
    for (auto next = touches.begin(); next != touches.end();) {
        const Key key = next->first;
        auto& touch = next->second;
        if (touch.news == Phase::Exit) {
            End(next);
        } else if (touch.news != Phase::None) {
            // Set before the call: if the listener switches the collider off, End sends the exit
            // that belongs to this enter.
            touch.told = true;
            Tell(touch, touch.news);
        }
        // Searching by key works even if the entry is gone by now, when `next` and `touch` would
        // dangle.
        next = touches.upper_bound(key);
    }
}

void ContactTracker::Leave(PlacedShape& shape) {
    int left = shape.touches;  // a listener may remove the shape itself
    for (auto next = touches.begin(); left > 0 && next != touches.end();) {
        const Key key = next->first;
        if (next->second.a == &shape || next->second.b == &shape) {
            --left;
            End(next);
        }
        next = touches.upper_bound(key);
    }
}

void ContactTracker::End(std::map<Key, Touch>::iterator ending) {
    const Touch touch = ending->second;
    // Out of the map before anybody is told, so that a listener that makes a shape leave can't end
    // this pair a second time.
    touches.erase(ending);
    --touch.a->touches;
    --touch.b->touches;
    if (touch.told) Tell(touch, Phase::Exit);
}

void ContactTracker::Tell(Touch touch, Phase phase) {
    // A listener may remove either shape; the colliders live until the end of the frame.
    auto* a = &touch.a->collider;
    auto* b = &touch.b->collider;
    const auto tell = [&](Collider& self, Collider& other, const TouchDetails& details) {
        const Contact contact{&other, details.point, details.normal, details.relativeVelocity};
        ForListenersOf(self, [&](IContactListener& listener) {
            if (touch.kind == Kind::Inside) {
                if (phase == Phase::Enter) listener.OnTriggerEnter(other);
                if (phase == Phase::Stay) listener.OnTriggerStay(other);
                if (phase == Phase::Exit) listener.OnTriggerExit(other);
            } else {
                if (phase == Phase::Enter) listener.OnCollisionEnter(contact);
                if (phase == Phase::Stay) listener.OnCollisionStay(contact);
                if (phase == Phase::Exit) listener.OnCollisionExit(other);
            }
        });
    };
    const auto& [point, normal, relativeVelocity] = touch.details;
    tell(*a, *b, touch.details);
    tell(*b, *a, {point, -normal, -relativeVelocity});
}

}  // namespace Engine
