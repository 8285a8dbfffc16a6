#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

// The games of the casino, each with its own screen, on an object that stands where the table does.
void MakeRouletteTable(Engine::SceneObject& table);
void MakeBlackjackTable(Engine::SceneObject& table);
void MakeSlotMachine(Engine::SceneObject& machine, const char* colour);

}  // namespace Velmora
