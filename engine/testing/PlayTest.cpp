#include "engine/testing/PlayTest.h"
