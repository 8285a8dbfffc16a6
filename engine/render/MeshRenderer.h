#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "engine/core/Bounds.h"
#include "engine/render/Material.h"
#include "engine/render/Mesh.h"
#include "engine/scene/Component.h"

namespace Engine {

class Drawable;

/// Draws a mesh where its object stands. With an Animator on its object or above, a skinned mesh follows its pose.
class MeshRenderer : public Component {
public:
    std::shared_ptr<const Mesh> mesh;
    bool castsShadow = true;
    bool receivesFog = true;
    float opacity = 1;  // below 1 all of it is see-through, whatever its materials are
    /// In the player's hands: drawn with the camera's handsFieldOfView, and so close that no wall cuts into it.
    bool inHands = false;
    /// Outline around the object while it is hovered; alpha 0 is none, width in pixels at 720 lines.
    Colour outline{0, 0, 0, 0};
    float outlineWidth = 3;
    bool takesOutline = true;  // paint on the floor doesn't, though it belongs to what stands there

    /// One material for the mesh, or one for each of its parts. Empty entries are legal and draw nothing.
    const std::vector<std::shared_ptr<Material>>& SharedMaterials() const { return materials; }
    void SetSharedMaterials(std::vector<std::shared_ptr<Material>> value);
    void SetSharedMaterial(std::shared_ptr<Material> value) { SetSharedMaterials({std::move(value)}); }
    /// This renderer's own copy, made at the first call: changing it changes no other object.
    Material& OwnMaterial(std::size_t index = 0);

    /// 0..100, by the mesh's blend shapes; an index that the mesh doesn't have is ignored.
    void SetBlendWeight(int index, float weight);
    float BlendWeight(int index) const;
    int BlendShapeCount() const;
    int BlendShapeIndex(std::string_view name) const;

    Bounds WorldBounds() const;

    void OnEnable() override;
    void OnDisable() override;

private:
    friend class Drawable;
    std::vector<std::shared_ptr<Material>> materials;
    std::vector<bool> owned;
    std::vector<float> blendWeights;
    std::shared_ptr<Drawable> drawable;  // while enabled
};

}  // namespace Engine
