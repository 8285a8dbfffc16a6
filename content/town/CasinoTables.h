#pragma once

namespace Engine {
class SceneObject;
}

namespace Velmora {

/// Regular guests get a wheel with two zeros, and cards where 21 pays more.
enum class TableFor { Everybody, Regulars };

// The games of the casino, each with its own screen, on an object that stands where the table does.
void MakeRouletteTable(Engine::SceneObject& table, TableFor guests = TableFor::Everybody);
void MakeBlackjackTable(Engine::SceneObject& table, TableFor guests = TableFor::Everybody);
void MakeSlotMachine(Engine::SceneObject& machine, const char* colour);

}  // namespace Velmora
