/*
 * Declares the controller for what a character carries by hand, built on the drop handler. It is
 * saved in two stages: LoadMembers takes in the values, and Resume turns them back into carried
 * pieces.
 */
#pragma once

#include "framework/SaveSystem/IResumable.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/Wieldables/IObjectCarryController.h"
#include "framework/_Core/ObjectDropHandler.h"

namespace Trekmont::BuildingSystem {

class ObjectCarryController : public ObjectDropHandler,
                              public IObjectCarryController,
                              public ISaveableComponent,
                              public IResumable {
public:
    const CarriableDefinition* CarriedObject() const override { return m_CarriedObject; }
    int CarriedObjectsCount() const override { return m_CarriedObjectsCount; }
    bool TryCarryObject(const CarriableDefinition* definition) override;
    void DropCarriedObjects(int amount) override;
    void UseCarriedObject() override;

    Engine::ValueList SaveMembers() override;
    void LoadMembers(const Engine::ValueList& members) override;
    void Resume(LoadStep step) override;

private:
    void SetCount(int count);
    void RemoveCarriable(int amount);
    // Raises the end event if the count is zero; otherwise does nothing.
    void TryEndObjectCarrying();

    // Still points at the last kind after the hands are empty, so read it together with the count.
    const CarriableDefinition* m_CarriedObject = nullptr;
    // Change it through SetCount, or listeners miss it.
    int m_CarriedObjectsCount = 0;
    int savedCount = 0;  // still to be picked up after a load
};

}  // namespace Trekmont::BuildingSystem
