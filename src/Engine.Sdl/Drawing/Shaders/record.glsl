// Colours of the object. With ALONE, each object has its own draw call, so they are uniforms.
#ifdef ALONE
uniform vec4 uRecord[5];
#define vTint uRecord[0]
#define vFlash uRecord[1]
#else
flat in vec4 vTint;
flat in vec4 vFlash;
#endif

