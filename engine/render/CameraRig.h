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

    std::vector<Camera*> cameras;  // the last activated last
    Ref<Camera> inCharge;
    bool showing = false;  // whether there is one
    Shot from;             // where the blend under way began
    Shot shown;            // the last view on screen
    float blendStart = 0;
    float blendSeconds = 0;
    std::unique_ptr<SceneObject> between;  // stands where the view is while it travels
};

}  // namespace Engine
