/*
 * Works out every betting area of the printed cloth from a few measures, so the picture and these
 * numbers have to agree. The constructor adds the single numbers first, then the outside bets,
 * then the small squares on the lines between numbers. That order is relied on by AddBetSpaces in
 * RouletteTable.cpp, which looks up a number's light by its index and needs the single numbers to
 * be there before a bet that covers several.
 */
#include "content/town/RouletteCloth.h"

#include <utility>

#include "casino-kits/roulette/SplitBetGroup.h"
#include "casino-kits/roulette/WheelNumbers.h"

namespace Velmora {

using Casino::BetType;
using Engine::Vec2;

namespace {

constexpr Vec2 First{150, 70}, Cell{92, 116};  // of the numbers
// The dozens begin below three rows of numbers, at 70 + 3 * 116 = 418, and the even chances one
// Row lower, at 492.
constexpr float Dozens = First.y + Cell.y * 3, Row = 74;

// Both ends are included, and the numbers come in rising order.
std::vector<int> Every(int from, int to, auto condition) {
    std::vector<int> found;
    for (int number = from; number <= to; ++number)
        if (condition(number)) found.push_back(number);
    return found;
}

std::vector<int> Every(int from, int to) {
    return Every(from, to, [](int) { return true; });
}

Vec2 CornerOf(int number) {
    // Numbers run upwards in threes, with 3 above 2 above 1. For 17 the column is 5 and the row is
    // 1, so its corner is at 610, 186.
    const int column = (number - 1) / 3, row = 2 - (number - 1) % 3;
    return First + Cell * Vec2(column, row);
}

}  // namespace

RouletteCloth::RouletteCloth(bool hasTwoZeros) : hasTwoZeros(hasTwoZeros), zero(96, Cell.y * (hasTwoZeros ? 1.5f : 3)) {
    AddNumbers();
    AddColumnsAndDozens();
    AddEvenChances();
    AddLinesBetweenNumbers();
    AddLinesAlongDozens();
    AddLinesAroundZeros();
}

void RouletteCloth::AddNumbers() {
    // A single zero is as high as the three rows and starts at their top. With two zeros it is
    // half as high, and this one takes the lower half, from 244 down.
    areas.push_back({BetType::Straight, First + Vec2(-zero.x, Cell.y * 3 - zero.y), zero, {0}});
    for (int number = 1; number <= 36; ++number) areas.push_back({BetType::Straight, CornerOf(number), Cell, {number}});
    if (hasTwoZeros) areas.push_back({BetType::Straight, First - Vec2(zero.x, 0), zero, {Casino::DoubleZero}});
}

void RouletteCloth::AddColumnsAndDozens() {
    for (int row = 0; row < 3; ++row) {
        // Row 0 at the top collects 3, 6 up to 36, row 1 those that leave 2, row 2 those that
        // leave 1, just as CornerOf lays them out.
        areas.push_back({BetType::Row, First + Cell * Vec2(12, row), Cell,
                         Every(1, 36, [row](int number) { return number % 3 == (3 - row) % 3; })});
    }
    for (int i = 0; i < 3; ++i) {
        const Vec2 from{First.x + static_cast<float>(i) * 4 * Cell.x, Dozens};
        areas.push_back({BetType::Dozen, from, {4 * Cell.x, Row}, Every(i * 12 + 1, i * 12 + 12)});
    }
}

void RouletteCloth::AddEvenChances() {
    // In the order of the print, from left to right. Six fields of two cells fill the width of the
    // twelve columns. Counting begins at 1, so no zero gets into Even or Black.
    const std::pair<BetType, std::vector<int>> chances[] = {
        {BetType::Low, Every(1, 18)},
        {BetType::Even, Every(1, 36, [](int number) { return number % 2 == 0; })},
        {BetType::Red, Every(1, 36, Casino::IsRed)},
        {BetType::Black, Every(1, 36, [](int number) { return !Casino::IsRed(number); })},
        {BetType::Odd, Every(1, 36, [](int number) { return number % 2 == 1; })},
        {BetType::High, Every(19, 36)}};
    float x = First.x;
    for (const auto& [type, numbers] : chances) {
        areas.push_back({type, {x, Dozens + Row}, {2 * Cell.x, Row}, numbers});
        x += 2 * Cell.x;
    }
}

void RouletteCloth::AddLine(Vec2 middle, std::vector<int> numbers) {
    // Three numbers make a Street even beside the zeros, as 0, 1, 2 do. The type is read here,
    // before the numbers are moved away.
    const auto type = numbers.size() == 2   ? BetType::Split
                      : numbers.size() == 3 ? BetType::Street
                      : numbers.size() == 4 ? BetType::Corner
                                            : BetType::DoubleStreet;
    areas.push_back({type, middle - Line * 0.5f, Line, std::move(numbers)});
}

/// Two beside each other, two above each other, and where four meet.
void RouletteCloth::AddLinesBetweenNumbers() {
    const auto add = [this](const std::vector<int>& numbers) {
        // The mean of the cells' middles is the point where they meet: for 1, 2, 4 and 5 it is
        // 242, 302, the corner that all four share.
        Vec2 middle{0};
        for (const int number : numbers)
            middle += (CornerOf(number) + Cell * 0.5f) / static_cast<float>(numbers.size());
        AddLine(middle, numbers);
    };
    for (int first = 1; first <= 31; first += 3)
        for (const auto& numbers : Casino::SplitBetGroup{first}.Spaces()) add(numbers);
    for (const auto& numbers : {std::vector{1, 2}, {2, 3}, {1, 2, 4, 5}, {2, 3, 5, 6}}) add(numbers);
}

/// A street, and two of them.
void RouletteCloth::AddLinesAlongDozens() {
    for (int first = 1; first <= 34; first += 3) {
        const float left = CornerOf(first).x;
        // On the lower edge of the numbers. For first = 4 the street 4 to 6 lies at x 288, under
        // the middle of its column, and 4 to 9 at 334, on the line to the next. The last column
        // has no next, hence the check for 34.
        AddLine({left + Cell.x / 2, Dozens}, Every(first, first + 2));
        if (first < 34) AddLine({left + Cell.x, Dozens}, Every(first, first + 5));
    }
}

void RouletteCloth::AddLinesAroundZeros() {
    const auto add = [this](float rows, std::vector<int> numbers) {
        // Counted in rows down from the top, along the left edge of the numbers: 0.5 is beside the
        // middle of 3, 1 between 3 and 2, 2.5 beside the middle of 1.
        AddLine({First.x, First.y + rows * Cell.y}, std::move(numbers));
    };
    // With one zero, the same zero is the neighbour of the upper rows too.
    const int upper = hasTwoZeros ? Casino::DoubleZero : 0;
    add(0.5f, {upper, 3});
    add(1, {upper, 2, 3});
    if (hasTwoZeros) {
        // Both zeros end halfway down, beside the middle of 2, so three numbers meet here. The
        // pair of zeros has its own square further left, in the middle of their common edge.
        add(1.5f, {0, upper, 2});
        AddLine({First.x - zero.x / 2, First.y + 1.5f * Cell.y}, {0, upper});
    } else {
        add(1.5f, {0, 2});
    }
    add(2, {0, 1, 2});
    add(2.5f, {0, 1});
}

}  // namespace Velmora
