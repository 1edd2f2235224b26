// Faces are flat, so all lighting is done here, and a pixel only has to choose between sun and shade.
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec4 color;
layout(location = 3) in vec4 tintGlowUv;
layout(location = 4) in mat4 world;
layout(location = 8) in vec4 mainColor;
layout(location = 9) in vec4 tint;
layout(location = 10) in vec2 uvOffset;

uniform mat4 viewProjection;
uniform mat4 toShadowMap;
uniform vec4 eye;
uniform vec4 toSun;         // w: how far to lift a point off its face before looking it up in the shadow map
uniform vec4 sunColor;
uniform vec4 skyColor;
uniform vec4 bounceColor;
uniform vec4 rimColor;
uniform vec4 hazePlane;
uniform vec4 uvTransform;
uniform vec4 fogBox;        // lowest x and z, highest x and z
uniform vec4 fogColor;      // a: 1 over the fog's width

out vec4 shade;
out vec4 sunAndHaze;
#ifdef SHADOWED
out vec3 shadowPoint;
#endif
#ifdef TEXTURED
out vec2 uv;
#endif
#ifdef EDGE_FOG
out float fog;
#endif

void main()
{
    vec4 point = world * vec4(position, 1.0);
    gl_Position = viewProjection * point;

    vec4 albedo = color * mix(vec4(1.0), tint, tintGlowUv.x) * mainColor;
    vec3 ambient = albedo.rgb;
    vec3 sun = vec3(0.0);
#ifdef LIT
    // The cofactors keep normals square to their faces under any scale.
    vec3 x = world[0].xyz, y = world[1].xyz, z = world[2].xyz;
    vec3 n = normalize(mat3(cross(y, z), cross(z, x), cross(x, y)) * normal) * sign(dot(cross(x, y), z));
    float facing = dot(n, toSun.xyz);
    float edgeOn = 1.0 - abs(dot(n, normalize(eye.xyz - point.xyz)));

    // The sun's side of the sky is a little brighter, which keeps shaded faces apart.
    vec3 light = mix(bounceColor.rgb, skyColor.rgb, n.y * 0.5 + 0.5) * (1.0 + 0.1 * facing);
    vec3 rim = rimColor.rgb * smoothstep(0.45, 1.0, edgeOn) * clamp(0.6 - facing + 0.5 * n.y, 0.0, 1.0);
    ambient = mix(albedo.rgb * light + rim, albedo.rgb * 1.15, tintGlowUv.y);
    sun = albedo.rgb * sunColor.rgb * max(facing, 0.0) * (1.0 - tintGlowUv.y);
#ifdef SHADOWED
    shadowPoint = (toShadowMap * vec4(point.xyz + n * toSun.w, 1.0)).xyz * 0.5 + 0.5;
#endif
#endif
    shade = vec4(ambient, albedo.a);
    sunAndHaze = vec4(sun, dot(hazePlane, point));
#ifdef TEXTURED
    uv = tintGlowUv.zw * uvTransform.xy + uvTransform.zw + uvOffset;
#endif
#ifdef EDGE_FOG
    vec2 outside = max(max(fogBox.xy - point.xz, point.xz - fogBox.zw), 0.0);
    fog = smoothstep(0.0, 1.0, length(outside) * fogColor.a);
#endif
}
