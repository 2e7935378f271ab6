#version 330
// Only how far away something is counts for its shadow.
void main() { }
