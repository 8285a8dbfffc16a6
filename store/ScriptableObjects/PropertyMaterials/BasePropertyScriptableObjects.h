/*
 * Brings the material tables for genders, brands and products together in one object, next to two
 * materials that belong to none of them. All five pointers are null until they are assigned.
 */
#pragma once

#include "store/ScriptableObjects/PropertyMaterials/BrandsPropertyScriptableObjects.h"
#include "store/ScriptableObjects/PropertyMaterials/GenderPropertyScriptableObjects.h"
#include "store/ScriptableObjects/PropertyMaterials/ProductsPropertyScriptableObjects.h"

namespace Velmora {

class BasePropertyScriptableObjects : public BaseDataHelper {
public:
    std::shared_ptr<GenderPropertyScriptableObjects> genderPropertyScriptableObject;
    std::shared_ptr<BrandsPropertyScriptableObjects> brandPropertScriptableObject;
    std::shared_ptr<ProductsPropertyScriptableObjects> productsPropertScriptableObjects;
    std::shared_ptr<Engine::Material> packetPlasticMat;
    std::shared_ptr<Engine::Material> transparentMat;  // the sign of an empty storage box
};

}  // namespace Velmora
