/*
 * Copies a picture into an image on the screen, where a texture takes precedence over the icon.
 */
#include "store/ScriptableObjects/Picture.h"

#include "engine/ui/Graphic.h"

namespace Velmora::Data {

void Picture::ShowIn(Engine::Image& image) const {
    image.texture = texture;
    image.icon = texture ? "" : icon;
    // The entry's colour belongs to the icon; a texture gets a default-constructed one instead.
    image.colour = texture ? Engine::Colour() : colour;
}

}  // namespace Velmora::Data
