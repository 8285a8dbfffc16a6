#pragma once

#include "content/town/CasinoParts.h"

namespace Velmora {

/// The table with its wheel and its screen, on an object that stands where it does, below the casino's RoomManager.
void MakeRouletteTable(Engine::SceneObject& table, TableFor guests = TableFor::Everybody);

}  // namespace Velmora
