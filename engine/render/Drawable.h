#pragma once

#include <memory>
#include <vector>

#include "engine/core/Bounds.h"
#include "engine/core/Ref.h"
#include "engine/render/GpuMesh.h"
#include "engine/render/Instance.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

class Animator;
class Material;
class MeshRenderer;

/// What the renderer remembers about a MeshRenderer from frame to frame, so that things that stand still cost next to
/// nothing.
class Drawable : public IPoseWatcher {
public:
    explicit Drawable(MeshRenderer& renderer);
    ~Drawable() override;
    void OnPoseChanged(SceneObject&) override { moved = true; }

    /// Fetches the memory of the next ones ahead of time: waiting for each would take most of the time.
    static void Prefetch(const std::vector<Drawable*>& all, std::size_t now);
    /// Materials may have changed since the last one.
    static void BeginFrame() { ++frame; }
    /// Catches up with the object; false when it has nothing to draw.
    bool Refresh();
    /// Moves what the player holds close to the eye, for this one picture. Call it after Refresh.
    void BringClose(const Mat4& worldToHands);
    /// Forgets everything on the graphics chip.
    void Release();

    /// The lightest LOD whose edges are off by at most `roughness`, in metres for each metre of distance.
    const GpuMesh& MeshAt(Vec3 eye, float roughness);
    const GpuMesh& WholeMesh() const { return *near; }
    /// For shadows.
    const GpuMesh& LightMesh(Vec3 eye);
    /// None: that part isn't drawn.
    const Material* MaterialOf(std::size_t part) const;
    Instance Describe(const Material& material, std::uint32_t bones) const;

    MeshRenderer& renderer;
    std::size_t place = 0;  // in the RenderWorld
    Bounds bounds;
    float size = 0;  // the longest side, in metres
    float scale = 1;
    Ref<Animator> animator;  // whose pose a skinned mesh follows

private:
    static inline unsigned frame = 0;

    float DistanceTo(Vec3 eye) const;
    const GpuMesh& LodAt(float away, float error);
    void FollowAnimator();
    void SetRows(const Mat4& matrix);

    std::shared_ptr<const Mesh> mesh;
    unsigned meshVersion = 0;
    std::vector<float> blendWeights;
    std::shared_ptr<const GpuMesh> near;
    std::shared_ptr<const GpuMesh> far;
    Vec4 rows[3];
    bool moved = true;
};

}  // namespace Engine
