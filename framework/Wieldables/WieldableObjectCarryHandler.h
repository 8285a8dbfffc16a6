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

class IVisualCarriablesHandler;
class IWieldable;

/// Building material fills both arms: it replaces what is held. Taking something else into the hands drops it.
class WieldableObjectCarryHandler : public CharacterBehaviour {
public:
    void OnFrame() override;

protected:
    void OnInitialized() override;

private:
    void OnCarryStart();
    void OnCarryEnd();
    void OnCountChanged(int count);
    void OnWieldableChanged(IWieldable* wieldable);
    void Equip();
    IVisualCarriablesHandler* ArmsFullOf(const BuildingSystem::CarriableDefinition& definition);

    std::map<const BuildingSystem::CarriableDefinition*, Engine::Ref<IVisualCarriablesHandler>> m_Carriables;
    Engine::Ref<IVisualCarriablesHandler> m_CurrentVisualHandler;  // none while nothing is carried
    Engine::Ref<IObjectCarryController> m_ObjectCarry;
    Engine::Ref<IWieldablesController> m_WieldablesController;
    Engine::Ref<IWieldableSelectionHandler> m_SelectionHandler;
    bool isLate = false;  // the hands were busy when it was picked up
};

}  // namespace WieldableSystem
}  // namespace Trekmont
