layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 color;
layout(location = 3) in vec4 look;      // grey, highlight, additive

uniform mat4 viewProjection;

out vec4 uvAndLook;
out vec4 factor;

void main()
{
    gl_Position = viewProjection * vec4(position, 1.0);
    uvAndLook = vec4(uv, look.x, look.y * color.a * 0.6);
    factor = vec4(color.rgb, 1.0 - look.z) * color.a;
}
