/*
 * Keeps a saved game's data together with its picture, which exists in two forms: a texture and
 * its JPEG bytes. SetScreenshot starts a worker that turns the first into the second,
 * FinishPacking collects the bytes, and Screenshot goes the other way when only bytes are there.
 */
#include "framework/SaveSystem/GameData.h"

#include <utility>

#include "engine/core/Guard.h"
#include "engine/render/Texture.h"

namespace Trekmont {

GameData::GameData(int saveId, std::string sceneName, std::shared_ptr<Engine::Texture> screenshot) : m_SaveId(saveId) {
    m_SceneData.Name = std::move(sceneName);
    SetScreenshot(std::move(screenshot));
}

GameData::~GameData() = default;

void GameData::SetScreenshot(std::shared_ptr<Engine::Texture> picture) {
    if (!picture) return;
    // The worker reads the old picture through a bare pointer, so it must end before the next line
    // lets go of that picture.
    FinishPacking();
    m_Screenshot = std::move(picture);
    m_ScreenshotWidth = m_Screenshot->Width();
    m_ScreenshotHeight = m_Screenshot->Height();
    Engine::Guarded(nullptr, "screenshot", [this] {
        packing = std::async(std::launch::async, [picture = m_Screenshot.get()] { return picture->EncodeJpeg(); });
    });
}

void GameData::FinishPacking() {
    // Taking the result empties the future, so a second call does nothing. If packing threw, the
    // assignment doesn't happen and the earlier bytes stay.
    if (packing.valid()) Engine::Guarded(nullptr, "screenshot", [this] { m_ScreenshotData = packing.get(); });
}

std::shared_ptr<Engine::Texture> GameData::Screenshot() {
    if (!m_Screenshot && !m_ScreenshotData.empty()) {
        m_Screenshot = Engine::Texture::Decode(m_ScreenshotData, "the saved game's screenshot");
    }
    return m_Screenshot;
}

void GameData::Visit(Engine::Fields& fields) {
    // Without this the record could be written with the bytes of an earlier picture, or none,
    // beside the new width and height.
    FinishPacking();
    fields("m_SaveId", m_SaveId)("m_SceneData", m_SceneData)("m_DateTime", m_DateTime);
    fields("m_ScreenshotData", m_ScreenshotData);
    fields("m_ScreenshotWidth", m_ScreenshotWidth)("m_ScreenshotHeight", m_ScreenshotHeight);
}

}  // namespace Trekmont
