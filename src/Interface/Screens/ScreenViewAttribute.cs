/*
 * Ties a screen class to the tag that ScreenViewManager registers it under.
 */
using Valley.Foundation;

namespace Valley.Interface;

public sealed class ScreenViewAttribute(int intTag) : ManagerAtrribute(intTag);
