#pragma once

#include <vector>

#include "casino-kits/roulette/BetType.h"
#include "engine/core/Math.h"

namespace Velmora {

/// Where on the printed cloth each bet is laid, in pixels of its picture.
class RouletteCloth {
public:
    static constexpr Engine::Vec2 Size{1480, 640};
    struct Area {
        Casino::BetType type;
        Engine::Vec2 from, size;
        std::vector<int> numbers;
        bool IsLine() const { return size == Line; }  // between numbers, and over them
    };

    explicit RouletteCloth(bool hasTwoZeros);
    const std::vector<Area>& Areas() const { return areas; }

private:
    static constexpr Engine::Vec2 Line{30, 30};

    void AddNumbers();
    void AddColumnsAndDozens();
    void AddEvenChances();
    void AddLinesBetweenNumbers();
    void AddLinesAlongDozens();
    void AddLinesAroundZeros();
    /// What it is follows from how many numbers meet there.
    void AddLine(Engine::Vec2 middle, std::vector<int> numbers);

    bool hasTwoZeros;
    Engine::Vec2 zero;  // its size
    std::vector<Area> areas;
};

}  // namespace Velmora
