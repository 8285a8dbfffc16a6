/*
 * Makes templates for products and workers on demand and keeps them, so that asking for the same
 * name again returns the same one.
 */
#include "content/CatalogueTemplates.h"

#include <map>

#include "content/PersonLook.h"
#include "content/Props.h"
#include "engine/scene/Template.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Template;

const Template& Once(const std::string& name, Template::Build build) {
    // References into a std::map survive later insertions, so callers can keep the result. For a
    // known name the new build is ignored: another look for the same worker has no effect.
    static std::map<std::string, Template> known;
    return known.try_emplace(name, name, std::move(build)).first->second;
}

/// How it lies in a box or on a shelf.
const char* RestingForm(Game::ProductsCategoryType category) {
    using Category = Game::ProductsCategoryType;
    return category == Category::Shoes ? "pair" : category == Category::Hat ? "single" : "folded";
}

}  // namespace

const Template& ProductTemplate(const Data::Products::ProductData& product) {
    const auto model = "goods_" + product.model + "/" + RestingForm(product.categoryType);
    // The build may run after this call, so it holds copies instead of referring to the product.
    return Once(product.name, [model, cloth = product.cloth](SceneObject& object) {
        AddModel(object, model, {}, 0, cloth);
    });
}

const Template& WorkerTemplate(const std::string& specialId, int look) {
    return Once("Worker " + specialId, [look](SceneObject& object) { AddPerson(object, look); });
}

}  // namespace Velmora
