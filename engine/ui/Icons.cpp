#include "engine/ui/Icons.h"

#include <algorithm>
#include <map>
#include <nlohmann/json.hpp>
#include <set>

#include "engine/core/Log.h"
#include "engine/render/Texture.h"
#include "engine/storage/DataFile.h"

namespace Engine {
namespace {

constexpr const char* Listing = "ui/icons.json";
constexpr const char* Picture = "ui/icons.png";

struct IconSheet {
    std::shared_ptr<const Texture> texture = Texture::Load(Picture);
    std::map<std::string, Area, std::less<>> places;
    std::set<std::string, std::less<>> unknown;

    IconSheet() {
        const auto data = DataFile::Load(Listing);
        const Vec2 size(texture->Width(), texture->Height());
        const auto icons = data.value("icons", nlohmann::json::object());
        for (const auto& [name, place] : icons.items()) {
            const bool isBox = place.is_array() && place.size() == 4 &&
                               std::ranges::all_of(place, [](auto& number) { return number.is_number(); });
            if (!isBox) {
                DataFile::Complain(Listing, name, "needs left, top, width and height");
                continue;
            }
            const Vec2 corner(place[0].get<float>(), place[1].get<float>());
            places[name] = {corner / size, (corner + Vec2(place[2].get<float>(), place[3].get<float>())) / size};
        }
    }
};

IconSheet& Get() {
    static auto* sheet = new IconSheet;
    return *sheet;
}

}  // namespace

const Texture& Icons::Sheet() { return *Get().texture; }

std::optional<Area> Icons::Find(std::string_view name) {
    auto& sheet = Get();
    const auto found = sheet.places.find(name);
    if (found != sheet.places.end()) return found->second;
    if (sheet.unknown.emplace(name).second) Log::Warning("There is no icon \"" + std::string(name) + "\"");
    return {};
}

}  // namespace Engine
