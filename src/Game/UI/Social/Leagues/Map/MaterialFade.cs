using GaleFront.Engine.UI.Drawing;

namespace GaleFront.Game.UI.Social.Leagues.Map;

/// <summary>Gives a widget the transparency of a material, so that one value fades all who share it.</summary>
internal sealed class MaterialFade(Material material) : Component, IPaintModifier
{
    public void Modify(ref PaintState state) => state.Alpha *= material.GetFloat(ShaderValues.Transparency);
}
