/*
 * Tells apart the deals for which a house is priced.
 */
#pragma once

namespace Hollwick {

enum class HouseTransactionType { Rent, Buy, Sell, Comission };

}  // namespace Hollwick
