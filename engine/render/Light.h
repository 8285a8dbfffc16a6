#pragma once

#include "engine/scene/Component.h"

namespace Engine {

/// A lamp: a warm pool of light without shadows. The nearest ones to the view are drawn.
class Light : public Component {
public:
    Vec3 colour{0.42f, 0.29f, 0.15f};  // linear
    float intensity = 1;
    float range = 1.9f;  // where the light has fallen to half
    /// For a lamp that the player holds: it is close to the eye, and lights hardly anything but his hands.
    bool inHands = false;

    void OnEnable() override;
    void OnDisable() override;
};

/// Sun, sky, fog and tone of a scene. The numbers are linear; the defaults are a sunny afternoon in the shop.
struct Lighting {
    Vec3 toSun{-0.76f, 0.60f, -0.26f};
    Vec3 sun{2.05f, 1.72f, 1.16f};
    Vec3 skyUp{0.95f, 0.88f, 0.80f};  // includes what the room reflects
    Vec3 skyDown{0.87f, 0.72f, 0.59f};
    Vec3 skyAside{0};                  // more light on what faces neither up nor down
    Vec3 window{0.06f, 0.09f, 0.12f};  // more light on what faces the window side
    Vec3 occlusionTint{0.36f, 0.22f, 0.17f};
    float indoorSun = 0.25f;  // share of the sun in rooms, away from the patches on the floor
    bool hasRooms = true;     // off, no RoomLight counts
    Vec3 indoors{1};          // factor for the sky's light in rooms, where lamps replace it in the dark
    float outdoors = 1;       // ambient factor outside of all rooms
    float rim = 0.10f;
    Vec3 fog{0.93f, 0.80f, 0.66f};
    float fogDensity = 0.010f;
    float exposure = 0.93f;
    Vec3 background{0.80f, 0.90f, 0.96f};
    bool hasBackground = true;  // off, photographs are transparent where nothing stands

    /// For menus and portraits.
    static Lighting Studio();
    /// The current scene's; a new scene starts with the defaults.
    static Lighting& Current();
};

}  // namespace Engine
