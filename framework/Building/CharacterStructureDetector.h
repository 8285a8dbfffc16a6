/*
 * Holds the result of the last scan for others to read or cancel, and what is needed to decide
 * when the next scan is due.
 */
#pragma once

#include "framework/Building/IStructureDetector.h"
#include "framework/_Core/CharacterBehaviour.h"

namespace Trekmont {
class IInteractionHandler;
class ILookHandler;
}  // namespace Trekmont

namespace Trekmont::BuildingSystem {

/// Looks around again when the character has moved or turned, and when something was placed.
class CharacterStructureDetector : public CharacterBehaviour, public IStructureDetector {
public:
    float m_MaxDetectionDistance = 5;
    // Degrees to either side of the facing direction, measured flat. A piece that the eyes aim at
    // is accepted whatever this angle is.
    float m_MaxDetectionAngle = 60;

    BuildablePreview* StructureInView() const override { return m_StructureInView.Get(); }
    void CancelStructureInView() override;

    void OnLateFrame() override;

protected:
    void OnInitialized() override;

private:
    bool IsAhead(const BuildablePreview& preview) const;
    void UpdateDetection();
    void SetStructureInView(BuildablePreview* preview);

    Engine::Ref<ILookHandler> m_LookHandler;
    Engine::Ref<IInteractionHandler> m_Interaction;
    Engine::Ref<BuildablePreview> m_StructureInView;
    // The pose at the last scan caused by movement; scans caused by events leave it as it is.
    Engine::Vec3 m_LastPlayerPosition{0};
    Engine::Vec2 m_LastPlayerLookAngle{0};
};

}  // namespace Trekmont::BuildingSystem
