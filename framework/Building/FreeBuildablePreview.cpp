/*
 * Ties a preview to the one piece on the same object: enabling it registers the piece, completion
 * marks it as placed, and cancelling destroys the whole object.
 */
#include "framework/Building/FreeBuildablePreview.h"

#include "engine/scene/SceneObject.h"
#include "framework/Building/Buildable.h"

namespace Trekmont::BuildingSystem {

Buildable& FreeBuildablePreview::Piece() const { return *Engine::Ref(Owner().Get<Buildable>()); }

void FreeBuildablePreview::EnablePreview() {
    BuildablePreview::EnablePreview();
    Piece().SetActivationState(BuildableActivationState::Preview, true);
    RegisterBuildable(Piece());
}

void FreeBuildablePreview::CancelPreview() { Owner().Destroy(); }

void FreeBuildablePreview::OnAllBuildablesComplete() {
    Piece().SetActivationState(BuildableActivationState::Placed, true);
}

Engine::Vec3 FreeBuildablePreview::CalculateCenter() const { return Owner().Position(); }

// LoadMembers reads these by position: first the flag, then the requirements.
Engine::ValueList FreeBuildablePreview::SaveMembers() { return {PreviewEnabled(), SaveRequirements(Piece())}; }

void FreeBuildablePreview::LoadMembers(const Engine::ValueList& members) {
    if (!members.at(0).As<bool>()) return DisablePreview();
    // Registers the piece before its saved requirements are put back.
    EnablePreview();
    LoadRequirements(Piece(), members.at(1));
    // In older games, a piece on top of a loaded one took all its materials, but was never finished.
    const auto& needs = *RequirementsOf(Piece());
    // An empty list doesn't count as finished, since such a piece may still be waiting for money.
    if (!needs.empty() && IsReady(buildable, needs)) CompleteBuildingNew();
}

}  // namespace Trekmont::BuildingSystem
