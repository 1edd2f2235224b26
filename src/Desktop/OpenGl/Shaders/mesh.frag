uniform sampler2D picture;
uniform sampler2DShadow shadowMap;
uniform vec4 hazeColor;
uniform vec4 fogColor;
uniform vec4 surface;       // x: how much it covers what is behind it; y: 1 when it is solid; z: a shadow texel

in vec4 shade;
in vec4 sunAndHaze;
#ifdef SHADOWED
in vec3 shadowPoint;
#endif
#ifdef TEXTURED
in vec2 uv;
#endif
#ifdef EDGE_FOG
in float fog;
#endif

out vec4 result;

float sunlight()
{
#if defined(SHADOWED) && defined(SOFT_SHADOWS)
    vec3 a = vec3(1.1, 0.45, 0.0) * surface.z, b = vec3(-0.45, 1.1, 0.0) * surface.z;
    return 0.25 * (texture(shadowMap, shadowPoint + a) + texture(shadowMap, shadowPoint - a)
        + texture(shadowMap, shadowPoint + b) + texture(shadowMap, shadowPoint - b));
#elif defined(SHADOWED)
    return texture(shadowMap, shadowPoint);
#else
    return 1.0;
#endif
}

void main()
{
    vec4 color = vec4(shade.rgb + sunAndHaze.rgb * sunlight(), 1.0);
#ifdef TEXTURED
    color *= texture(picture, uv);
#endif
    color.rgb = mix(color.rgb, hazeColor.rgb * color.a, clamp(sunAndHaze.a, 0.0, 1.0) * hazeColor.a);
#ifdef EDGE_FOG
    color.rgb = mix(color.rgb, fogColor.rgb * color.a, fog);
#endif
    color *= max(shade.a, surface.y);
    result = vec4(color.rgb, max(color.a * surface.x, surface.y));
}
