#pragma once

#include <string>

#include "engine/core/Math.h"

namespace Engine {
class SceneObject;
class Template;
}  // namespace Engine
namespace Trekmont::UISystem {
class FillBarUI;
class ItemContainerUI;
class ItemSlotUI;
}  // namespace Trekmont::UISystem

namespace Velmora {

/// Adds to a slot what it shows of its item.
void FillSlot(Trekmont::UISystem::ItemSlotUI& slot);
/// A square for one item.
extern const Engine::Template ItemSlotTemplate;
/// The same for things in a fire: its bar shows how done they are.
extern const Engine::Template CookingSlotTemplate;

/// What an empty slot is for.
extern const Engine::Template HeadSlotTemplate, TorsoSlotTemplate, LegsSlotTemplate, FeetSlotTemplate,
    SightSlotTemplate, MagazineSlotTemplate;

/// Along the lower edge: how much of its durability an item has left.
Trekmont::UISystem::FillBarUI AddWearBar(Engine::SceneObject& slot);

/// The slots of a container, side by side.
Trekmont::UISystem::ItemContainerUI& AddSlots(Engine::SceneObject& parent, std::string container, float cell,
                                              Engine::Vec2 size, const Engine::Template& slot = ItemSlotTemplate);

}  // namespace Velmora
