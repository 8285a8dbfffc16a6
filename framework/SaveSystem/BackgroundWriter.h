#pragma once

#include <future>

#include "engine/storage/Files.h"
#include "engine/storage/Value.h"

namespace Trekmont {

/// Writes one file at a time on a worker, while the game goes on. A program that ends properly waits for it.
class BackgroundWriter {
public:
    /// False, and nothing happens, while the last write still runs.
    bool Write(Engine::Files::Path file, Engine::Bytes bytes);
    bool IsBusy() const;
    /// Whether the last write came to nothing; the file is as it was before.
    bool HasFailed() const;
    void Finish();

private:
    std::shared_future<bool> written;
    bool awaited = false;  // the end of the program waits for it
};

}  // namespace Trekmont
