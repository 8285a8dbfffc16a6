/*
 * Turns the time left of a shake into pushes on two springs. The signs are drawn once, so a shake
 * keeps its directions, and the strength follows the decay curve. Push expects that IsDone was
 * asked first.
 */
#include "framework/Motion/SpringShake.h"

#include <cmath>
#include <utility>

#include "engine/core/Random.h"
#include "engine/scene/Time.h"
#include "framework/Motion/Spring.h"

namespace Trekmont {

using Engine::Random;
using Engine::Time;

namespace {

float RandomSign() { return Random::Range(0, 100) <= 50 ? -1.0f : 1.0f; }

}  // namespace

SpringShake::SpringShake(ShakeSettings settings, float scale)
    : m_Settings(std::move(settings)),
      signs{RandomSign(), RandomSign(), RandomSign()},
      m_Scale(scale),
      m_EndTime(Time::Now() + m_Settings.Duration) {}

bool SpringShake::IsDone() const { return Time::Now() >= m_EndTime; }

void SpringShake::Push(Spring& position, Spring& rotation) const {
    const float left = m_EndTime - Time::Now();
    const float angle = left * m_Settings.Speed;
    // With 0.5 of 2 seconds left the curve is read at 0.75. A shake of zero duration is done from
    // the start and so doesn't reach this division.
    const float strength = m_Scale * m_Settings.Decay.Evaluate(1 - left / m_Settings.Duration);
    const Engine::Vec3 way = signs * Engine::Vec3(std::sin(angle), std::cos(angle), std::sin(angle)) * strength;
    position.AddForce(m_Settings.PositionAmplitude * way);
    rotation.AddForce(m_Settings.RotationAmplitude * way);
}

}  // namespace Trekmont
