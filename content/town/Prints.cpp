/*
 * Turns the name of a picture into a material that shows just that part of a larger sheet, over
 * cloth of two colours. Each mixture of picture and colours is made once and then shared by
 * everyone who asks for it, so a caller who changes the material changes it for the others.
 */
#include "content/town/Prints.h"

#include <algorithm>
#include <array>
#include <map>
#include <nlohmann/json.hpp>
#include <string>

#include "content/data/Palette.h"
#include "engine/core/Log.h"
#include "engine/render/Material.h"
#include "engine/render/Texture.h"
#include "engine/storage/DataFile.h"

namespace Velmora {
namespace {

struct Sheet {
    explicit Sheet(const std::string& name) : name(name), places(Engine::DataFile::Load("town/" + name + ".json")) {}
    std::string name;
    nlohmann::json places;  // in pixels, by picture
};

}  // namespace

std::shared_ptr<Engine::Material> Print(std::string_view printed, std::string_view main, std::string_view second) {
    static std::map<std::string, std::shared_ptr<Engine::Material>> known;
    const std::string name(printed);
    // A reference into the map, empty on the first request. Assigning to it below is what stores
    // the material.
    auto& material = known[name + "/" + std::string(main) + "/" + std::string(second)];
    if (material) return material;

    // Copied because the cloth itself is shared, and the texture set below must not appear on
    // other things of these colours.
    material = Cloth(main, second)->Copy();
    static const std::array sheets{Sheet("prints"), Sheet("tables"), Sheet("films")};
    // The sheets are searched in this order, so a name that stood on two of them would be taken
    // from the earlier.
    const auto sheet = std::ranges::find_if(sheets, [&name](const Sheet& one) { return one.places.contains(name); });
    if (sheet == sheets.end()) {
        Engine::Log::Warning("nothing is printed as " + name);
        // The plain coloured cloth stays in the map, so an unknown name is reported once for each
        // pair of colours.
        return material;
    }
    const auto& place = sheet->places.at(name);
    const auto picture = Engine::Texture::Load("town/" + sheet->name + ".png");
    const Engine::Vec2 size(picture->Width(), picture->Height());
    material->texture = picture;
    // A place is left, top, width and height in pixels, and the material wants shares of the
    // sheet. On a sheet of 1024 by 512, the place 256, 0, 128, 64 gives offset 0.25, 0 and scale
    // 0.125, 0.125.
    material->textureOffset = Engine::Vec2(place.at(0).get<float>(), place.at(1).get<float>()) / size;
    material->textureScale = Engine::Vec2(place.at(2).get<float>(), place.at(3).get<float>()) / size;
    return material;
}

}  // namespace Velmora
