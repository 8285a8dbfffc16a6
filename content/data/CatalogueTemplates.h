#pragma once

#include <string>

namespace Engine {
class SceneObject;
class Template;
}  // namespace Engine
namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora {

/// Recipes that are made from entries of the catalogue; each is made once and then stays.
const Engine::Template& ProductTemplate(const Data::Products::ProductData& product);
/// By the name of its model.
const Engine::Template& BagTemplate(const std::string& model);
/// `build` is one of people/Workers.h, `look` a number of PersonLook.
const Engine::Template& WorkerTemplate(const std::string& specialId, void (*build)(Engine::SceneObject&, int),
                                       int look);

}  // namespace Velmora
