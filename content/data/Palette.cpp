/*
 * Makes the materials for cloth and for previews. Cloth turns its two colour names into colours
 * and keeps the result, so that equal requests share one material, while Hologram makes a new one
 * at each call.
 */
#include "content/data/Palette.h"

#include <map>
#include <string>
#include <utility>

#include "engine/core/Log.h"
#include "engine/render/Material.h"

namespace Velmora {
namespace {

// A leading # means a number; anything else must match a name of the table exactly, capitals
// included.
Engine::Colour ColourNamed(std::string_view name) {
    if (name.starts_with('#')) return Engine::Colour::FromHex(name);
    static const std::map<std::string_view, std::string_view> colours{
        {"coral", "#E8705A"},        {"mustard", "#EDB344"},  {"rose", "#EFA7A3"},  {"brick", "#B9523F"},
        {"sand", "#DCC4A0"},         {"teal", "#3E9C95"},     {"sky", "#86B9DB"},   {"denim", "#55759F"},
        {"navy", "#36466F"},         {"sage", "#9DB98A"},     {"plum", "#82507A"},  {"lilac", "#B7A3D3"},
        {"white", "#F8F3E9"},        {"charcoal", "#4C4C58"}, {"cream", "#F6EAD3"}, {"accent", "#2F7F79"},
        {"accent_light", "#7DB8AE"},
    };
    const auto found = colours.find(name);
    if (found != colours.end()) return Engine::Colour::FromHex(found->second);
    Engine::Log::Warning("no colour of the palette is named " + std::string(name));
    return Engine::Colour::FromHex("");
}

}  // namespace

std::shared_ptr<Engine::Material> Cloth(std::string_view main, std::string_view second, float smoothness) {
    static std::map<std::pair<std::string, float>, std::shared_ptr<Engine::Material>> known;
    auto name = std::string(main) + "/" + std::string(second);
    // The key is the text as written plus the smoothness: "coral" and "#E8705A" give two materials
    // of the same colour. A new key starts out as null and is filled below, so an unknown name is
    // warned about only on the first request. Changing a returned material changes it for everyone
    // who holds it.
    auto& material = known[{name, smoothness}];
    if (!material) {
        material = std::make_shared<Engine::Material>(std::move(name));
        material->slots[Engine::Material::Main] = ColourNamed(main);
        material->slots[Engine::Material::Second] = ColourNamed(second);
        material->smoothness = smoothness;
    }
    return material;
}

std::shared_ptr<Engine::Material> Hologram(Engine::Colour tint) {
    auto material = std::make_shared<Engine::Material>("hologram");
    material->tint = tint;
    material->flat = 0.85f;
    return material;
}

}  // namespace Velmora
