/*
 * Holds a temperature between 0 and 1, reports its changes and hands it to the save system.
 * SetTemperature is the way in for other code.
 */
#pragma once

#include "engine/core/Math.h"
#include "engine/scene/Component.h"
#include "framework/SaveSystem/ISaveableComponent.h"
#include "framework/Vitals/IVitalManagers.h"

namespace Trekmont {

class TemperatureManager : public Engine::Component, public ITemperatureManager, public ISaveableComponent {
public:
    float Temperature() const override { return m_Temperature; }
    void SetTemperature(float value) override {
        value = Engine::Clamp01(value);
        // Compared after clamping, so 1.3 on top of 1 raises no event.
        if (value == m_Temperature) return;
        m_Temperature = value;
        onTemperatureChanged(value);
    }

    Engine::ValueList SaveMembers() override { return {m_Temperature}; }
    // Sets the field directly, so listeners hear nothing of a loaded value.
    void LoadMembers(const Engine::ValueList& members) override { m_Temperature = members.at(0).As<float>(); }

private:
    float m_Temperature = 0;
};

}  // namespace Trekmont
