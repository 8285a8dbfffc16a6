/*
 * Holds the two wheels as lists of pockets, from which a number is drawn and its angle derived,
 * and tells a number's colour and name. Each wheel is built on its first use and shared from then
 * on.
 */
#include "casino-kits/roulette/WheelNumbers.h"

#include <algorithm>
#include <array>
#include <span>

#include "engine/core/Random.h"

namespace Casino {

const WheelNumbers& EuropeanWheel() {
    static const WheelNumbers wheel{{0, 32, 15, 19, 4, 21, 2,  25, 17, 34, 6,  27, 13, 36, 11, 30, 8, 23, 10,
                                     5, 24, 16, 33, 1, 20, 14, 31, 9,  22, 18, 29, 7,  28, 12, 35, 3, 26},
                                    36};
    return wheel;
}

const WheelNumbers& AmericanWheel() {
    static const WheelNumbers wheel{{DoubleZero, 27, 10, 25, 29, 12, 8, 19, 31, 18, 6, 21, 33, 16, 4, 23, 35, 14, 2,
                                     0,          28, 9,  26, 30, 11, 7, 20, 32, 17, 5, 22, 34, 15, 3, 24, 36, 13, 1},
                                    37};
    return wheel;
}

int WheelNumbers::PickNumber() const { return Engine::Random::Pick(std::span(numbers)); }

float WheelNumbers::AngleOf(int number) const {
    // 32 is at place 1 of the European wheel: 1 * 360 / 37 gives 9 in whole numbers. Dividing
    // first would add up the rounding loss from pocket to pocket.
    const auto place = std::ranges::find(numbers, number) - numbers.begin();
    return static_cast<float>(place * 360 / std::ssize(numbers));
}

bool IsRed(int number) {
    // Neither zero is in this list, so callers have to tell zeros from black numbers themselves.
    constexpr std::array redNumbers{1, 3, 5, 7, 9, 12, 14, 16, 18, 19, 21, 23, 25, 27, 30, 32, 34, 36};
    return std::ranges::find(redNumbers, number) != redNumbers.end();
}

std::string NameOf(int number) { return number == DoubleZero ? "00" : std::to_string(number); }

}  // namespace Casino
