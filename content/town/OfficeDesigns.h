#pragma once

#include "legacy/Game/Office/OfficeDesignSettings.h"

namespace Velmora {

/// Everything that the player's office can look like.
Hollwick::OfficeDesignSettings OfficeDesigns();

/// In the scene with their boards, in the order of the catalogue.
struct SignModel {
    const char* model;
    const char* main;
    const char* second;
    int price;
};
inline constexpr SignModel SignModels[] = {{"sign_plate", "cream", "accent", 0},
                                           {"sign_round", "accent", "cream", 220},
                                           {"sign_planks", "#B98555", "#6B4A34", 380},
                                           {"sign_lights", "sky", "brick", 750}};

}  // namespace Velmora
