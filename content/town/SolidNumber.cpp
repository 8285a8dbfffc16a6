#include "content/town/SolidNumber.h"

#include "content/data/Palette.h"
#include "content/furniture/Points.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SolidText.h"

namespace Velmora {

Engine::SolidText& AddSolidNumber(Engine::SceneObject& parent, Engine::Vec3 place, float size,
                                  std::string_view colour) {
    auto& object = AddPoint(parent, "number", place);
    object.Add<Engine::MeshRenderer>().SetSharedMaterial(Cloth(colour, colour));
    auto& number = object.Add<Engine::SolidText>();
    number.SetFontSize(size);
    return number;
}

}  // namespace Velmora
