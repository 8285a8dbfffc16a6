/*
 * Gives products, bags and workers their recipes out of a single store, with the name as the key.
 * Every public function passes a name and a build function to Once, which hands back the recipe
 * already kept under that name or keeps a new one. The "Bag " and "Worker " prefixes stop a model
 * or an id from colliding with a product's plain name.
 */
#include "content/data/CatalogueTemplates.h"

#include <map>

#include "content/data/Palette.h"
#include "content/furniture/ProductItem.h"
#include "content/furniture/Props.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Template.h"
#include "store/Game/ProductPaint/PaintablePreviewModelController.h"
#include "store/Game/ProductPaint/PaintableShoppingBag.h"
#include "store/ScriptableObjects/Products/ProductData.h"

namespace Velmora {
namespace {

using Engine::SceneObject;
using Engine::Template;

const Template& Once(const std::string& name, Template::Build build) {
    static std::map<std::string, Template> known;
    // For a known name the new build is dropped, so the first one wins. Map nodes don't move, so
    // references given out earlier stay valid.
    return known.try_emplace(name, name, std::move(build)).first->second;
}

}  // namespace

const Template& ProductTemplate(const Data::Products::ProductData& product) {
    // The product is captured by copy, so the recipe doesn't depend on how long the caller's entry
    // lives.
    return Once(product.name, [product](SceneObject& object) { BuildProduct(object, product); });
}

const Template& BagTemplate(const std::string& model) {
    return Once("Bag " + model, [model](SceneObject& object) {
        AddModel(object, model, {}, 0, Cloth("cream", "cream"));
        object.Add<Game::ProductPaint::PaintableShoppingBag>().paintableModelController =
            object.Add<Game::ProductPaint::PaintablePreviewModelController>();
    });
}

const Template& WorkerTemplate(const std::string& specialId, void (*build)(SceneObject&, int), int look) {
    return Once("Worker " + specialId, [build, look](SceneObject& object) { build(object, look); });
}

}  // namespace Velmora
