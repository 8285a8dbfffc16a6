/*
 * Puts a sealed header in front of a value's bytes and checks it again before reading them back,
 * so that damage gives a reason and no value.
 */
#include "engine/storage/ValueCodec.h"

#include "engine/storage/FileHeader.h"
#include "engine/storage/ValueReader.h"
#include "engine/storage/ValueWriter.h"

namespace Engine {

Bytes ValueCodec::Encode(const Value& value) {
    // The header's space comes first, as the writer only appends; Seal waits until the content is
    // there.
    Bytes bytes(FileHeader::Size);
    ValueWriter(bytes).Write(value);
    FileHeader::Seal(bytes);
    return bytes;
}

std::optional<Value> ValueCodec::Decode(const Bytes& bytes, std::string* problem) {
    const auto fail = [problem](const char* reason) {
        if (problem) *problem = reason;
        return std::nullopt;
    };
    if (const auto* reason = FileHeader::Problem(bytes)) return fail(reason);
    try {
        return ValueReader(bytes.data() + FileHeader::Size, bytes.data() + bytes.size()).ReadAll();
    } catch (const ValueReader::Damaged& damage) {
        return fail(damage.what());
    }
}

}  // namespace Engine
