uniform sampler2D picture;

in vec4 uvAndLook;
in vec4 factor;

out vec4 result;

void main()
{
    vec4 texel = texture(picture, uvAndLook.xy);
    vec4 color = texel * factor;
    vec3 grey = vec3(dot(color.rgb, vec3(0.30, 0.59, 0.11)));
    result = vec4(mix(color.rgb, grey, uvAndLook.z) + uvAndLook.w * texel.a, color.a);
}
