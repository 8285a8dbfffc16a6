#pragma once

#include <map>
#include <memory>
#include <string>

namespace Engine {
class Scene;
}

namespace Velmora {

namespace Data {
class MusicDataScriptableObject;
class NewsDataScriptableObject;
}  // namespace Data
namespace Game {
class PlayerDatabase;
namespace ProductPaint {
class ProductPaintsManager;
}
}  // namespace Game

/// Everything that the shop can order, hire or paint with, from assets/data. Wrong entries are named in the log with
/// their file, and left out.
void AddCatalogue(Engine::Scene& scene);
/// One of the files that saved games rely on, with the reason in the log; empty if all can be read. A game that is
/// continued without any products, for example, would lose its own when it is saved.
std::string FindUnreadableData();
/// What can be painted, where the designs are sold, and the designs to begin with. Needs the catalogue.
void AddDesignOffers(Game::ProductPaint::ProductPaintsManager& designs);
/// The settings that hold for the whole game; every scene has them.
void AddGameSettings(Engine::Scene& scene);
/// What the player has on the first morning.
void BeginProfile(Game::PlayerDatabase& profile);

struct RoomOffer {
    int level, price;
};
/// What the shop can grow into, by name.
std::map<std::string, RoomOffer> ReadRoomOffers();

std::shared_ptr<Data::NewsDataScriptableObject> ReadNews();
std::shared_ptr<Data::MusicDataScriptableObject> ReadMusic();

}  // namespace Velmora
