/*
 * Turns the rotor on each fixed step and times the draw: Spin starts the ball, Draw waits five
 * seconds and hands it a number, and Finish does at once what is left.
 */
#include "casino-kits/roulette/Wheel.h"

#include <cmath>

#include "casino-kits/roulette/BallManager.h"
#include "casino-kits/roulette/WheelNumbers.h"
#include "engine/scene/FixedStepInterpolation.h"
#include "engine/scene/SceneObject.h"

namespace Casino {

void Wheel::Spin() {
    if (ball->IsSpinning()) return;
    ball->StartSpin();
    drawing = StartSequence(Draw());
}

Engine::Sequence Wheel::Draw() {
    constexpr float AllBetsAreOff = 5;
    co_await Engine::RealSeconds(AllBetsAreOff);
    ball->FindNumber(numbers->PickNumber());
}

bool Wheel::Finish() {
    if (!ball->IsSpinning()) return false;
    // Otherwise Draw could wake later and give the ball another number.
    StopSequence(drawing);
    if (!ball->HasNumber()) ball->FindNumber(numbers->PickNumber());
    ball->Rest();
    return true;
}

void Wheel::OnFixedStep() {
    const Engine::FixedStepInterpolation motion(*rotor);
    // fmod keeps the sign, so with a positive speed the angle stays between -360 and 0: -359 -
    // 1.25 becomes -0.25.
    turned = std::fmod(turned - speed, 360.0f);
    rotor->SetLocalEuler({0, turned, 0});
}

float Wheel::AngleOf(int number) const {
    constexpr float BehindTheRotor = 180;
    return turned + BehindTheRotor + numbers->AngleOf(number);
}

}  // namespace Casino
