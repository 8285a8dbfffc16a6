#pragma once

#include <string>
#include <string_view>

namespace Engine {

/// Numbers as text by pattern: "0", "#,##0", "0.00", "0.0#K", "F2", "#,##0$". Always with "," between thousands and "."
/// before decimals, whatever the device's language; halves go away from zero.
std::string FormatNumber(double value, std::string_view pattern);
/// The shortest text that reads back as the same 32-bit number.
std::string FormatNumber(float value);
/// "{0:00}:{1:00}"-like templates aren't needed: this pads with zeros.
std::string PadNumber(int value, int digits);
/// 4861 -> "4.861": how the game shows amounts of money.
std::string FormatMoney(double amount);
/// None of the text left over, and nothing else than one number in the invariant form.
bool ParseNumber(std::string_view text, double& value);

}  // namespace Engine
