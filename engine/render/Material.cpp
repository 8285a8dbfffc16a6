#include "engine/render/Material.h"

namespace Engine {

std::shared_ptr<Material> Material::Copy() const {
    auto copy = std::make_shared<Material>(name);
    copy->slots = slots;
    copy->tint = tint;
    copy->flat = flat;
    copy->emission = emission;
    copy->texture = texture;
    copy->textureOffset = textureOffset;
    copy->textureScale = textureScale;
    copy->floats = floats;
    return copy;
}

}  // namespace Engine
