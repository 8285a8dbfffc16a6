/*
 * Reads the list of icons once, at the first request, and answers from it until the program ends.
 * The places come in pixels of the picture and are kept as shares of its size. An entry that isn't
 * four numbers is complained about and left out, so that it doesn't cost the others.
 */
#include "engine/ui/Icons.h"

#include <algorithm>
#include <map>
#include <nlohmann/json.hpp>

#include "engine/core/WarnOnce.h"
#include "engine/render/Texture.h"
#include "engine/storage/DataFile.h"

namespace Engine {
namespace {

constexpr const char* Listing = "ui/icons.json";
constexpr const char* Picture = "ui/icons.png";

struct IconSheet {
    std::shared_ptr<const Texture> texture = Texture::Load(Picture);
    std::map<std::string, Area, std::less<>> places;

    // The picture is there already, since members are initialised before this body, which divides
    // by its size.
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
            // In a sheet 512 wide, left 128 and width 64 become 0.25 to 0.375.
            places[name] = {corner / size, (corner + Vec2(place[2].get<float>(), place[3].get<float>())) / size};
        }
    }
};

const IconSheet& Get() {
    // Never deleted, so that references to it stay valid while other statics are destroyed.
    static const auto* sheet = new IconSheet;
    return *sheet;
}

}  // namespace

const Texture& Icons::Sheet() { return *Get().texture; }

std::optional<Area> Icons::Find(std::string_view name) {
    const auto& places = Get().places;
    const auto found = places.find(name);
    if (found != places.end()) return found->second;
    WarnOnce("There is no icon \"" + std::string(name) + "\"");
    return {};
}

}  // namespace Engine
