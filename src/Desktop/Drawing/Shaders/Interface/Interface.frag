#version 330
#include "Interface/Plain.glsl"

void main() { result = plain(); }
