/*
 * Copies materials and sets their values by property name; numbers are taken as given, without
 * clamping.
 */
#include "engine/render/Material.h"

namespace Engine {

// A new field must be added here by hand. The texture is shared with the original, and `packed` is
// left out.
std::shared_ptr<Material> Material::Copy() const {
    auto copy = std::make_shared<Material>(name);
    copy->slots = slots;
    copy->tint = tint;
    copy->flat = flat;
    copy->emission = emission;
    copy->texture = texture;
    copy->textureOffset = textureOffset;
    copy->textureScale = textureScale;
    copy->smoothness = smoothness;
    copy->metallic = metallic;
    return copy;
}

void Material::Set(std::string_view property, const Colour& value) {
    if (property == "_Color") tint = value;
    if (property == "_EmissionColor") emission = value;
}

void Material::Set(std::string_view property, float value) {
    if (property == "_Metallic") metallic = value;
    if (property == "_Smoothness") smoothness = value;
    if (property == "_Flat") flat = value;
}

}  // namespace Engine
