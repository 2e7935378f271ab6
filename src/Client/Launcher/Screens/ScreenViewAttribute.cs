/*
 * Marks a screen class with its number, such as ScreenViewTag.Login.
 */
using Valley.Foundation;

namespace Valley.Client;

public sealed class ScreenViewAttribute(int intTag) : ManagerAtrribute(intTag);
