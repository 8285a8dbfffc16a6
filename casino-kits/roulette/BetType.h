#pragma once

namespace Casino {

/// What kind of numbers a place on the cloth covers. What it pays depends on how many they are.
enum class BetType { Straight, Split, Corner, Street, DoubleStreet, Row, Dozen, Low, High, Even, Odd, Red, Black };

}  // namespace Casino
