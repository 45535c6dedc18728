using System.Text;

namespace Grimhold.Desktop;

/// <summary>Reads the shaders that are built into the program, and resolves their includes.</summary>
internal static class ShaderSource
{
    private const string Include = "#include \"";

    /// <param name="switches">Names that the shader asks for with #ifdef.</param>
    public static string Read(string file, params ReadOnlySpan<string> switches)
    {
        var source = new StringBuilder();

        foreach (var line in ReadFile(file).Split('\n'))
        {
            if (line.StartsWith(Include, StringComparison.Ordinal))
            {
                source.Append(ReadFile(line[Include.Length..].TrimEnd('\r', '"')));
                continue;
            }

            source.Append(line).Append('\n');

            // Nothing may stand before the version, so the switches follow it.
            if (!line.StartsWith("#version", StringComparison.Ordinal)) continue;

            foreach (var name in switches)
            {
                source.Append("#define ").Append(name).Append('\n');
            }
        }

        return source.ToString();
    }

    private static string ReadFile(string name)
    {
        using var stream = typeof(ShaderSource).Assembly.GetManifestResourceStream(name)
            ?? throw new FileNotFoundException($"The program holds no shader named {name}.");
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }
}
