#pragma once

#include <initializer_list>
#include <memory>
#include <utility>

#include "content/furniture/Props.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Wording.h"
#include "engine/ui/Widgets.h"
#include "framework/Audio/SoundPlayer.h"

namespace Engine {
class Template;
}
namespace Casino {
class CasinoUIManager;
class ChipStack;
}  // namespace Casino

namespace Velmora {

struct DeviceScreen;

/// Regular guests get a wheel with two zeros, and cards where 21 pays more.
enum class TableFor { Everybody, Regulars };

}  // namespace Velmora

/// What the casino's games share: places on a table, chips, and the parts of their screens. Texts are entries of the
/// table "Casino".
namespace Velmora::CasinoParts {

/// A place on a table, as its model has it: to the right of and away from the player who sits there.
constexpr Engine::Vec3 OnTable(float right, float away, float above = 0) {
    constexpr float TableHeight = 0.803f;
    return {-right, TableHeight + above, -away};
}

/// Ghosts are see-through: they aren't laid yet.
enum class ChipLook { Solid, Ghost };
/// Chips are worth `values`, the cheapest first; on screen they look as they do on the table.
Casino::ChipStack& AddChipStack(Engine::SceneObject& parent, Engine::Vec3 place, std::initializer_list<int> values,
                                ChipLook look = ChipLook::Solid);
const Engine::Template& ChipTemplate(std::size_t kind, ChipLook look = ChipLook::Solid);
/// Some of a kind on top of each other, to be looked at.
void AddChips(Engine::SceneObject& parent, Engine::Vec3 place, std::size_t kind, int count);
Engine::Button& AddChipButton(Engine::SceneObject& row, std::size_t kind, int value);
Engine::SceneObject& AddChipRow(Engine::SceneObject& parent);
void AddChipButtons(Engine::SceneObject& parent, auto& chips, std::initializer_list<int> values) {
    auto& row = AddChipRow(parent);
    std::size_t kind = 0;
    for (const int value : values) chips.push_back({AddChipButton(row, kind++, value), value});
}

/// Shows for a moment what has been won or lost.
Casino::CasinoUIManager& AddMoneyStatus(const DeviceScreen& screen);
/// "Bet 45" beside the money, or in a panel of its own.
Engine::Label& AddFigure(Engine::SceneObject& parent, const char* word);
Engine::SceneObject& AddDarkRow(Engine::SceneObject& page, const char* name, Engine::Vec2 corner, Engine::Vec2 offset,
                                float height);
Engine::Button& AddAction(Engine::SceneObject& row, const char* entry, const char* icon, Engine::ControlStyle style,
                          Engine::Vec2 size);

/// Saves what is at stake there. Saved games know the table by its name.
void KeepStakes(Engine::SceneObject& table);

template <class Game>
Game& AddGame(Engine::SceneObject& table) {
    KeepStakes(table);
    return table.Add<Game>();
}

/// `size` is the room that people have to walk round.
template <class Device>
Device& MakeDevice(Engine::SceneObject& table, Engine::Vec3 size, Engine::Wording prompt) {
    auto& reach = table.Add<Engine::BoxCollider>();
    reach.SetSize(size);
    reach.SetCentre({0, size.y / 2, 0});
    MakeUsable(table);
    auto& device = table.Add<Device>();
    device.SetInteractionText(std::move(prompt));
    return device;
}

void PlayAt(Engine::Component& owner, auto& event, const char* clip, float volume) {
    event.Add(&owner, [sound = std::make_shared<Trekmont::SoundPlayer>(Trekmont::SoundPlayer{clip}), volume](auto...) {
        sound->Play2D(volume);
    });
}

}  // namespace Velmora::CasinoParts
