#pragma once

#include <string>
#include <vector>

namespace Casino {

/// The pockets of a kind of wheel, as they follow each other clockwise, and what one number pays.
struct WheelNumbers {
    std::vector<int> numbers;
    int numLenght;

    int PickNumber() const;
    /// Whole degrees from the first pocket.
    float AngleOf(int number) const;
};

/// What players call 00.
inline constexpr int DoubleZero = 37;
const WheelNumbers& EuropeanWheel();
const WheelNumbers& AmericanWheel();
bool IsRed(int number);
std::string NameOf(int number);

}  // namespace Casino
