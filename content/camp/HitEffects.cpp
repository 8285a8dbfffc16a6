#include "content/camp/HitEffects.h"

#include "engine/render/Model.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "framework/Effects/ParticleBurst.h"
#include "framework/Surfaces/SurfaceManager.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Template;
using Trekmont::Surfaces::EffectPair;

void AddBits(SceneObject& object, const char* model, float size) {
    auto& bits = object.Add<Trekmont::ParticleBurst>();
    bits.m_Mesh = Engine::Model::LoadMesh(model);
    bits.m_Size = size;
    bits.m_Speed = 1.9f;
}

const Template WoodChips("wood chips", [](SceneObject& object) { AddBits(object, "woodland/chip", 1); });
const Template Pebbles("pebbles", [](SceneObject& object) { AddBits(object, "woodland/rock_0", 0.05f); });
const Template Grass("torn grass", [](SceneObject& object) { AddBits(object, "woodland/leaf", 0.6f); });

EffectPair EffectOn(const std::string& surface) {
    if (surface == "Wood") return {{"chop"}, &WoodChips};
    if (surface == "Stone") return {{"clink"}, &Pebbles};
    if (surface == "Grass") return {{"step_grass"}, &Grass};
    if (surface == "Earth") return {{"step_earth"}, &Pebbles};
    if (surface == "Tin") return {{"tin_hit"}, nullptr};
    return {{"place_soft"}, nullptr};
}

}  // namespace

void AddHitEffects(Trekmont::Surfaces::SurfaceManager& manager) {
    for (auto& surface : manager.m_Surfaces) {
        surface.BulletHitEffect = surface.SlashEffect = surface.StabEffect = EffectOn(surface.name);
    }
}

}  // namespace Velmora
