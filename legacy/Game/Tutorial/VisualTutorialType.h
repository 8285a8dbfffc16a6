#pragma once

namespace Hollwick {

/// What a picture tutorial is about. Its number is part of its texts' and pictures' names.
enum class VisualTutorialType : int {
    Bagaj = 0,       // the boot of a car
    Esya = 1,        // furnishing a house
    Ev = 2,          // the tablet, which knows every house
    Garaj = 3,       // the garage and its remote
    EvKiralama = 4,  // letting a house
    Temizlik = 5,    // cleaning
    Yukii = 6,       // carrying what was bought
};

}  // namespace Hollwick
