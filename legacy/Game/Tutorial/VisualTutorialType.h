#pragma once

namespace Hollwick {

/// What a picture tutorial is about. Its number is part of its texts' and pictures' names.
enum class VisualTutorialType : int {
    Bagaj = 0,
    Esya = 1,
    Ev = 2,
    Garaj = 3,
    EvKiralama = 4,
    Temizlik = 5,
    Yukii = 6,
    // The same in English.
    CarBoot = Bagaj,
    Furnishing = Esya,
    Tablet = Ev,  // it knows every house
    Garage = Garaj,
    Letting = EvKiralama,
    Cleaning = Temizlik,
    Carrying = Yukii,  // what was bought
};

}  // namespace Hollwick
