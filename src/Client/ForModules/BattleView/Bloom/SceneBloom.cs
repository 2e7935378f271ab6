/*
 * Adds nothing to GlowOfCamera but a type name of its own.
 */
namespace Valley.Client;

public sealed class SceneBloom : GlowOfCamera;
