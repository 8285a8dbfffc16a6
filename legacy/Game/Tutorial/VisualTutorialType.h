#pragma once

namespace Hollwick {

/// The subject of a picture tutorial. Its number is part of the names of its texts and pictures.
enum class VisualTutorialType : int {
    Bagaj = 0,
    Esya = 1,
    Ev = 2,
    Garaj = 3,
    EvKiralama = 4,
    Temizlik = 5,
    Yukii = 6,
    // English names for them.
    CarBoot = Bagaj,
    Furnishing = Esya,
    Tablet = Ev,  // for its list of houses
    Garage = Garaj,
    Letting = EvKiralama,
    Cleaning = Temizlik,
    Carrying = Yukii,  // for purchases
};

}  // namespace Hollwick
