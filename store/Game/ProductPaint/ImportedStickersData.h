/*
 * Holds one imported sticker's number and picture, and passes both to storage under fixed keys,
 * which must stay the same for saved stickers to be found.
 */
#pragma once

#include "engine/storage/Record.h"
#include "store/Game/ProductPaint/PaintedPicture.h"

namespace Velmora::Game::ProductPaint {

/// A sticker that the player imported.
class ImportedStickersData : public Engine::Record {
public:
    int ID = 0;
    PaintedPicture base64;

    void Visit(Engine::Fields& fields) override {
        fields("ID", ID);
        base64.Visit(fields, "base64");
    }
};

}  // namespace Velmora::Game::ProductPaint
