#pragma once

#include <memory>
#include <vector>

#include "engine/core/Math.h"
#include "engine/core/Ref.h"
#include "engine/render/View.h"

namespace Engine {

class Camera;
class SceneObject;

/// Decides which camera is in charge, and blends the view from one to the next.
class CameraRig {
public:
    static CameraRig& Get();
    void Add(Camera& camera);
    void Remove(Camera& camera);
    Camera* Main();
    static View ViewOf(const Camera& camera, float aspect);

private:
    struct Shot {
        Vec3 position{0};
        Quat rotation = NoRotation;
        float fieldOfView = 0;
    };

    static Shot ShotOf(const Camera& camera);
    void Choose();
    float BlendShare() const;

    std::vector<Camera*> cameras;  // in the order of their activation
    Ref<Camera> inCharge;
    bool showing = false;  // whether `shown` is there to blend from
    Shot from;             // where the current blend began
    Shot shown;            // the last view on screen
    float blendStart = 0;
    float blendSeconds = 0;
    std::unique_ptr<SceneObject> between;  // holds the camera that shows the view during a blend
};

}  // namespace Engine
