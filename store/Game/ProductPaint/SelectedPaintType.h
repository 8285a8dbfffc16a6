#pragma once

namespace Velmora::Game::ProductPaint {

/// What is being painted in the studio.
enum class SelectedPaintType { ProductPaint, ShoppingBagPaint, WorkerTshirtPaint };

}  // namespace Velmora::Game::ProductPaint
