#pragma once

#include "engine/scene/Component.h"

namespace Engine {

/// What is done to the whole picture of the world, below the interface. Players can switch it off.
struct PostProcessSettings {
    Vec3 filter{1};                 // multiplies every colour
    float exposure = 0;             // doublings of the light
    float saturation = 0;           // -1 is grey
    float contrast = 0;             // -1 is flat
    float vignette = 0;             // how dark the corners are, up to 1
    float chromaticAberration = 0;  // how far colours separate towards the edges, up to 1
    float blur = 0;                 // share of the picture's height
    bool sparesHands = false;       // what is held keeps its contrast and stays sharp
    bool operator==(const PostProcessSettings&) const = default;
};

/// One part of the current look. All that are switched on add up.
class PostVolume : public Component {
public:
    PostProcessSettings look;

    static PostProcessSettings Sum();

    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace Engine
