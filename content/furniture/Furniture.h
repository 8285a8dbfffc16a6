#pragma once

#include "engine/scene/Template.h"

namespace Velmora::Game {
class Speaker;
}

/// Every piece that can stand in the shop: solid, walked around, and ready for goods where it is a display.
namespace Velmora::Furniture {

extern const Engine::Template ClothesShelf;
extern const Engine::Template HatShelf;
extern const Engine::Template ShoeShelf;
extern const Engine::Template Rail;
extern const Engine::Template Table;
extern const Engine::Template Counter;
extern const Engine::Template FittingRoom;
extern const Engine::Template DoorCabin;
extern const Engine::Template MannequinWoman;
extern const Engine::Template MannequinMan;
extern const Engine::Template HalfMannequinWoman;
extern const Engine::Template HalfMannequinMan;
extern const Engine::Template Stage;
extern const Engine::Template Mirror;
extern const Engine::Template TallPlant;
extern const Engine::Template BroadPlant;
extern const Engine::Template Desk;
extern const Engine::Template PaintRoller;
extern const Engine::Template Chair;
extern const Engine::Template Stool;
extern const Engine::Template TrashBin;
extern const Engine::Template StorageBox;
extern const Engine::Template LiddedBox;
extern const Engine::Template StorageShelf;
extern const Engine::Template Rug;
extern const Engine::Template Speaker;
extern const Engine::Template WallSpeaker;
extern const Engine::Template WallClock;
extern const Engine::Template Pictures;

/// What makes a box a loudspeaker, wherever it hangs or stands.
void AddMusic(Game::Speaker& speaker);
/// The hands of a clock, which tell the shop's time.
void AddClockHands(Engine::SceneObject& clock);

}  // namespace Velmora::Furniture
