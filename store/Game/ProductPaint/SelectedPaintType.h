#pragma once

namespace Velmora::Game::ProductPaint {

/// What the studio is open for.
enum class SelectedPaintType { ProductPaint, ShoppingBagPaint, WorkerTshirtPaint };

}  // namespace Velmora::Game::ProductPaint
