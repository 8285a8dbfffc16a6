#include "content/town/Prints.h"

#include <map>
#include <nlohmann/json.hpp>
#include <string>

#include "content/data/Palette.h"
#include "engine/core/Log.h"
#include "engine/render/Material.h"
#include "engine/render/Texture.h"
#include "engine/storage/DataFile.h"

namespace Velmora {

std::shared_ptr<Engine::Material> Print(std::string_view picture, std::string_view main, std::string_view second) {
    static std::map<std::string, std::shared_ptr<Engine::Material>> known;
    const std::string name(picture);
    auto& material = known[name + "/" + std::string(main) + "/" + std::string(second)];
    if (material) return material;

    material = Cloth(main, second)->Copy();
    static const auto prints = Engine::DataFile::Load("town/prints.json");
    static const auto tables = Engine::DataFile::Load("town/tables.json");  // the casino's back room
    const bool isTable = tables.contains(name);
    const auto& places = isTable ? tables : prints;
    const auto place = places.find(name);
    if (place == places.end()) {
        Engine::Log::Warning("nothing is printed as " + name);
        return material;
    }
    const auto sheet = Engine::Texture::Load(isTable ? "town/tables.png" : "town/prints.png");
    const Engine::Vec2 size(sheet->Width(), sheet->Height());
    material->texture = sheet;
    material->textureOffset = Engine::Vec2(place->at(0).get<float>(), place->at(1).get<float>()) / size;
    material->textureScale = Engine::Vec2(place->at(2).get<float>(), place->at(3).get<float>()) / size;
    return material;
}

}  // namespace Velmora
