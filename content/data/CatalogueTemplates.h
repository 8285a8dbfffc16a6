#pragma once

#include <string>

namespace Engine {
class Template;
}
namespace Velmora::Data::Products {
struct ProductData;
}

namespace Velmora {

/// Recipes that are made from entries of the catalogue; each is made once and then stays.
const Engine::Template& ProductTemplate(const Data::Products::ProductData& product);
/// By the name of its model.
const Engine::Template& BagTemplate(const std::string& model);
/// `look` is a number of PersonLook.
const Engine::Template& WorkerTemplate(const std::string& specialId, int look);

}  // namespace Velmora
