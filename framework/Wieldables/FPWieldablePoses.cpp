/*
 * Plays short pose sequences on the parts of a held item. Waking records how the parts rest and
 * subscribes to the events; an event starts a sequence on its part's track, and OnFrame advances
 * it to the last pose. Moves that share a part share a track, so a new one replaces what is
 * running.
 */
#include "framework/Wieldables/FPWieldablePoses.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "framework/Events/TMQEventHandler.h"
#include "framework/Wieldables/IWieldable.h"

namespace Trekmont::WieldableSystem {

using Engine::Vec3;

void FPWieldablePoses::OnWake() {
    for (auto& move : m_Moves) {
        if (!move.Part) move.Part = Owner();
        // Must come before anything moves: the track takes the part's present place as its rest.
        TrackOf(*move.Part);
    }
    auto* wieldable = Owner().GetInParents<IWieldable>();
    // Has to be heard before the "On Holster" event, which takes its speed from here.
    wieldable->onHolsteringStarted.Add(this, [this](float speed) { holsterSpeed = speed; });
    for (const auto& move : m_Moves) {
        TMQEventHandler::Listen(*this, move.Event, [this, &move](float) {
            const bool holsters = move.Event == "On Holster";
            TrackOf(*move.Part).Start(move.Poses, holsters ? holsterSpeed : 1);
        });
    }
}

FPWieldablePoses::Track& FPWieldablePoses::TrackOf(Engine::SceneObject& part) {
    const auto found = std::ranges::find_if(tracks, [&](const Track& track) { return track.part == &part; });
    if (found != tracks.end()) return *found;
    return tracks.emplace_back(Track{.part = part,
                                     .restPosition = part.LocalPosition(),
                                     .restRotation = part.LocalRotation(),
                                     .now = {},
                                     .way = {}});
}

void FPWieldablePoses::OnFrame() {
    for (auto& track : tracks) {
        // An empty way has no last pose for Advance to read.
        if (!track.way.empty()) track.Advance(Engine::Time::Delta());
    }
}

void FPWieldablePoses::Track::Start(const std::vector<Pose>& poses, float newSpeed) {
    way = poses;
    // Poses at 0.2 and 0.5 s get the present one in front, at 0; an empty list leaves the part
    // where it is.
    if (way.empty() || way.front().Time > 0) way.insert(way.begin(), now);
    way.front().Time = 0;
    time = 0;
    speed = newSpeed;
    Advance(0);
}

void FPWieldablePoses::Track::Advance(float seconds) {
    time += seconds * speed;
    // Start puts the first pose at 0, so while time isn't negative, next is never the first and
    // has one before it. The poses must be in order of time.
    const auto next = std::ranges::find_if(way, [this](const Pose& pose) { return pose.Time > time; });
    if (next == way.end()) {
        now = way.back();
        way.clear();
        return Show();
    }
    // Passes through the poses without a stop, at rest only at both ends.
    const auto from = next - 1;
    const float length = next->Time - from->Time, t = (time - from->Time) / length;
    const auto slope = [&](auto pose, Vec3 Pose::*value) {
        if (pose == way.begin() || pose + 1 == way.end()) return Vec3(0);
        const Pose &before = pose[-1], &after = pose[1];
        // Speed times the segment's length, as t runs from 0 to 1: for values 0, 3, 4 at 0, 1 and
        // 4 s, the middle speed is 1 per second, which gives 1 in the first segment and 3 in the
        // second.
        return (after.*value - before.*value) / (after.Time - before.Time) * length;
    };
    const auto between = [&](Vec3 Pose::*value) {
        const float t2 = t * t, t3 = t2 * t;
        return (*from).*value * (2 * t3 - 3 * t2 + 1) + slope(from, value) * (t3 - 2 * t2 + t) +
               (*next).*value * (3 * t2 - 2 * t3) + slope(next, value) * (t3 - t2);
    };
    now.Position = between(&Pose::Position);
    now.Rotation = between(&Pose::Rotation);
    Show();
}

void FPWieldablePoses::Track::Show() const {
    if (!part) return;
    part->SetLocalPosition(restPosition + now.Position);
    // Turns about the parent's axes, on top of the rest rotation.
    part->SetLocalRotation(Engine::FromEuler(now.Rotation) * restRotation);
}

}  // namespace Trekmont::WieldableSystem
