/*
 * Lists the kinds of product and the text for each. ProductScriptableObjects::SetProductData turns
 * the third part of an asset name into one of these values.
 */
#pragma once

#include <array>
#include <string_view>

namespace Velmora::Game {

/// The kind of product.
enum class ProductsType {
    None,
    Beachwear,
    Coat,
    Dress,
    Leggings,
    Pants,
    Shirt,
    Short,
    Skirt,
    Sweater,
    Sweatshirt,
    Tshirt,
    Tracksuit,
    Athlete,
    Boxers,
    Bra,
    Nightgown,
    Pajamas,
    Panties,
    Socks,
    Babet,
    Boots,
    ClassicShoes,
    HeeledShoes,
    Panduf,
    Slippers,
    Sneakers,
    Hat,
    Convers,
    // A value apart from Beachwear, with a name of its own.
    Beach,
};

// Keep the order and number of the enumerators: Dress has index 3 in both lists, and Beach has 29.
// The array takes its size from the names given, so the compiler doesn't notice a missing one.
constexpr auto EnumNames(ProductsType) {
    return std::to_array<std::string_view>({
        "None",      "Beachwear", "Coat",       "Dress",  "Leggings",  "Pants",   "Shirt",        "Short",
        "Skirt",     "Sweater",   "Sweatshirt", "Tshirt", "Tracksuit", "Athlete", "Boxers",       "Bra",
        "Nightgown", "Pajamas",   "Panties",    "Socks",  "Babet",     "Boots",   "ClassicShoes", "HeeledShoes",
        "Panduf",    "Slippers",  "Sneakers",   "Hat",    "Convers",   "Beach",
    });
}

}  // namespace Velmora::Game
