/*
 * Feeds picture files to the game, by dropping them or by placing them in the user folder, and
 * checks which portrait results. Each test has its own temporary folder, which Dispose deletes;
 * booting twice on that folder is what carries a portrait from one run to the next. Picture and
 * Huge make the good and the oversized input.
 */
using System.Buffers.Binary;
using Grimhold.Content;
using SkiaSharp;

namespace Grimhold.Tests;

public sealed class AvatarTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    private static Sprite? Avatar => TestGame.Service<AvatarHandler>().Avatar;

    private string SavedFile => Path.Combine(_folder, "AvatarFileName.png");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void The_last_good_picture_that_is_dropped_becomes_the_portrait_and_outlasts_the_run()
    {
        var wide = Picture(2000, 1000);
        using (var stage = TestGame.Boot(userFolder: _folder))
        {
            // Only the first two can be used. The other four fail, and so does the folder dropped
            // after them, which makes five messages; the second file remains the portrait.
            byte[][] files = [Picture(30, 30), wide, wide[..(wide.Length / 2)], "no picture"u8.ToArray(), [], Huge()];
            foreach (var (index, bytes) in files.Index())
            {
                File.WriteAllBytes(Path.Combine(_folder, $"dropped{index}.png"), bytes);
                App.DropFile(Path.Combine(_folder, $"dropped{index}.png"));
            }

            App.DropFile(_folder);
            stage.Run(1);
            Assert.Equal(5, stage.Lines.Count(line => line.Text.Contains("Couldn't load texture from")));
            // The longer side shrinks from 2000 to 512, and the shape of two to one is kept.
            Assert.Equal((512, 256), (Avatar!.Width, Avatar.Height));
        }

        using var next = TestGame.Boot(userFolder: _folder);
        next.RunUntil(() => Avatar is not null);
        var panel = Scenes.Active.AddScreenCanvas("Test", 0).AddAvatar("Own", 100);
        panel.SetAvatar(Avatar);
        // The picture is twice as wide as high, hence the factor 512 / 256 = 2 on both axes.
        Assert.Equal(new Vector3(2, 2, 1), panel._avatarImage.Transform.LocalScale);
    }

    [Fact]
    public void A_damaged_portrait_file_is_replaced_by_the_default()
    {
        // Sixty bytes cover the PNG signature and header, 33 bytes together, but not the whole
        // picture, so the file looks genuine at its start.
        File.WriteAllBytes(SavedFile, Picture(300, 100)[..60]);

        using var stage = TestGame.Boot(userFolder: _folder);
        stage.Run(0.5);

        using var written = SKBitmap.Decode(SavedFile);
        Assert.Equal((256, 256f), (written.Width, Avatar!.Width));
    }

    [Fact]
    public void Every_built_in_portrait_looks_different()
    {
        // Hex strings are compared by content, whereas Distinct would tell byte arrays apart by
        // reference.
        var looks = AvatarPictures.All.Select(portrait => Convert.ToHexString(portrait.ToBitmap(24, 24).Bytes));

        Assert.Equal(BotAvatarsUtil.AvatarsAmount, looks.Distinct().Count());
    }

    private static byte[] Picture(int width, int height)
    {
        using var bitmap = AvatarPictures.Hero.ToBitmap(width, height);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    /// <summary>A small JPEG whose header declares 60,000 pixels a side.</summary>
    private static byte[] Huge()
    {
        var bytes = AvatarPictures.Hero.ToBitmap(16, 16).Encode(SKEncodedImageFormat.Jpeg, 50).ToArray();
        // FF C0 marks the frame header of a baseline JPEG. Counted from the marker, the height
        // lies at byte 5 and the width at byte 7, both big-endian.
        var frame = bytes.AsSpan(bytes.AsSpan().IndexOf((byte[])[0xFF, 0xC0]));
        BinaryPrimitives.WriteUInt16BigEndian(frame[5..], 60_000);
        BinaryPrimitives.WriteUInt16BigEndian(frame[7..], 60_000);
        return bytes;
    }
}
