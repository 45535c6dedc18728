namespace Grimhold.Desktop;

/// <summary>One shader for each quality, compiled when that quality is first drawn.</summary>
internal sealed class ShaderByQuality(Func<QualityLevel, Shader> compile)
{
    private readonly Shader?[] _shaders = new Shader[Enum.GetValues<QualityLevel>().Length];

    public Shader this[QualityLevel quality] => _shaders[(int)quality] ??= compile(quality);
}
