out vec3 vDirection;

void main()
{
    vec2 at = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 4.0 - 1.0;
    vDirection = forward.xyz + right.xyz * at.x + up.xyz * at.y;
    gl_Position = vec4(at, 0.999999, 1.0);
}
