#pragma once

#include <map>

#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {

class IObjectCarryController;
class IWieldableSelectionHandler;
class IWieldablesController;
namespace BuildingSystem {
struct CarriableDefinition;
}

namespace WieldableSystem {

class Wieldable;

/// Both arms are full while building material is carried: it takes the place of what is held. Whoever takes something
/// else into his hands drops it.
class WieldableObjectCarryHandler : public CharacterBehaviour {
public:
    void OnFrame() override;

protected:
    void OnInitialized() override;

private:
    void OnCarryStart();
    void OnCarryEnd();
    void OnCountChanged(int count);
    void OnWieldableChanged(Wieldable* wieldable);
    void Equip();
    Wieldable* ArmsFullOf(const BuildingSystem::CarriableDefinition& definition);

    std::map<const BuildingSystem::CarriableDefinition*, Engine::Ref<Wieldable>> m_Carriables;
    Engine::Ref<Wieldable> m_FullArms;  // none while nothing is carried
    Engine::Ref<IObjectCarryController> m_ObjectCarry;
    Engine::Ref<IWieldablesController> m_WieldablesController;
    Engine::Ref<IWieldableSelectionHandler> m_SelectionHandler;
    bool isLate = false;  // the hands were busy when it was picked up
};

}  // namespace WieldableSystem
}  // namespace Trekmont
