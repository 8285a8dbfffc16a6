#pragma once

#include <concepts>
#include <string>
#include <string_view>

namespace Engine {

class Wording;

/// Numbers for players by pattern: "0", "#,##0", "0.00", "0.0#K", "F2", "$#,##0". The separators and the place of the
/// dollar sign are the chosen language's: "$1,500" is "1 500 $" in French. Halves are rounded away from zero, going by
/// the decimal digits: 2.675 gives "2.68" although no binary number is exactly that.
std::string FormatNumber(double value, std::string_view pattern);
/// A float goes by its own shortest text, which widening to double would lose. A template, so that integers still
/// choose the other overload.
template <std::same_as<float> Float>
std::string FormatNumber(Float value, std::string_view pattern);
/// The shortest text that reads back as the same 32-bit number, in every language alike.
std::string FormatNumber(float value);
/// With zeros in front, as on a clock: 7 -> "07".
std::string PadNumber(int value, int digits);
/// 4861 -> "4,861": amounts beside a coin or a gem.
std::string FormatMoney(double amount);
/// 6300 -> "$6,300", -50 -> "-$50": money where no coin stands beside it.
Wording FormatDollars(double amount);
/// 21 -> "21%".
std::string FormatPercent(double percent, std::string_view pattern = "0");
/// False unless the whole text is one plain number; `value` then stays as it is.
bool ParseNumber(std::string_view text, double& value);

}  // namespace Engine
