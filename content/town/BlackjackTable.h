#pragma once

#include "content/town/CasinoParts.h"

namespace Hollwick {
class ComputerUISystemManager;
}

namespace Velmora {

/// The table with its cards and its screen, on an object that stands where it does.
void MakeBlackjackTable(Engine::SceneObject& table, TableFor guests = TableFor::Everybody);

/// For long days in the office: the regulars' game on its computer.
void AddBlackjackPage(Engine::SceneObject& office, Hollwick::ComputerUISystemManager& computer);

}  // namespace Velmora
