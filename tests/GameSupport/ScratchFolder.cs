/*
 * Makes its folder on construction and deletes it with all its contents on disposal, so that a
 * copy needs a disposal of its own.
 */
namespace Grimhold.Tests;

/// <summary>A temporary folder, for files that have to outlive a stage.</summary>
public sealed class ScratchFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("grimhold-").FullName;

    public ScratchFolder Copy()
    {
        var copy = new ScratchFolder();
        foreach (var file in Directory.GetFiles(Path, "*", SearchOption.AllDirectories))
        {
            // What is left of the path begins with its separator, so plain joining keeps the
            // subfolders.
            var target = new FileInfo(copy.Path + file[Path.Length..]);
            target.Directory!.Create();
            File.Copy(file, target.FullName);
        }

        return copy;
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
