/*
 * Rounds the corners by half the width, which makes a square a disc.
 */
#include "legacy/Game/NavigationMap/RadarPicture.h"

#include "engine/ui/Painter.h"

namespace Hollwick {

void RadarPicture::Paint(Engine::Painter& painter, const Engine::Area& area) const {
    painter.DrawTexture(area, texture, part, colour, area.Size().x / 2);
}

}  // namespace Hollwick
