#pragma once

#include "content/town/CasinoParts.h"

namespace Velmora {

/// The table with its cards and its screen, on an object that stands where it does.
void MakeBlackjackTable(Engine::SceneObject& table, TableFor guests = TableFor::Everybody);

}  // namespace Velmora
