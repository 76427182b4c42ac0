// The colours of the thing: of one that is drawn alone they belong to the call.
#ifdef ALONE
uniform vec4 uRecord[5];
#define vTint uRecord[0]
#define vFlash uRecord[1]
#else
flat in vec4 vTint;
flat in vec4 vFlash;
#endif

