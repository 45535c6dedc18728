/*
 * Checks that sounds and effects exist for their keys, and that icons, sounds and tunes come out
 * well when rendered. The fields of SoundKeys and EffectKeys, read by reflection, say which keys
 * there have to be. Icons are painted into a bitmap and clips recorded to samples, which are then
 * measured.
 */
using Grimhold.Content;
using SkiaSharp;

namespace Grimhold.Tests;

public sealed class LooksAndSoundsTests
{
    [Fact]
    public void Every_key_that_the_rules_know_has_its_sound_or_effect()
    {
        using var stage = Stage.Start();
        LooksAndSounds.Register();

        // Equality works both ways: a sound without a constant fails as well as a constant without
        // a sound. For effects only the latter is checked.
        Assert.Equal(KeysIn(typeof(SoundKeys)), Assets.Keys<SoundClip>());
        Assert.All(KeysIn(typeof(EffectKeys)), key => SharedEffectShows(stage, key));
    }

    [Fact]
    public void Every_icon_has_a_key_of_its_own_and_stays_inside_its_field()
    {
        var icons = LooksAndSounds.AllIcons().ToList();
        Assert.Distinct(icons.Select(icon => icon.Key));

        Assert.All(icons, icon =>
        {
            const int margin = 10;
            using var picture = new SKBitmap(100 + 2 * margin, 100 + 2 * margin);
            using var canvas = new SKCanvas(picture);
            canvas.Clear();
            canvas.Translate(margin, margin);
            icon.Icon.Paint(canvas);
            Assert.Contains(picture.Pixels, pixel => pixel.Alpha == byte.MaxValue);

            // With the field erased only the margin of 10 is left, where faint edges below alpha
            // 128 are allowed.
            picture.Erase(SKColors.Empty, SKRectI.Create(margin, margin, 100, 100));
            Assert.True(picture.Pixels.All(pixel => pixel.Alpha < 128), $"{icon.Key} is cut off");
        });
    }

    [Fact]
    public async Task No_sound_clicks_at_its_ends_or_is_cut_off_while_it_is_loud()
    {
        foreach (var clip in Sounds.All())
        {
            var samples = await clip.Record();

            Assert.True(samples.All(sample => MathF.Abs(sample) <= 1), $"{clip.Name} is too loud");
            Assert.True(MathF.Abs(samples[0]) + MathF.Abs(samples[^1]) < 0.01f, $"{clip.Name} clicks");
            // A clip needs at least 1000 samples, or taking this tail throws.
            Assert.True(samples[^1000..].Max(MathF.Abs) < 0.02f, $"{clip.Name} is cut off");
        }
    }

    [Fact]
    public async Task Every_tune_loops_without_a_seam()
    {
        foreach (var clip in Tunes.All())
        {
            var samples = await clip.Record();

            // In a loop the first sample follows the last, so a jump between them would be heard.
            // The tail must not be silent either, whereas a single sound has to fade out.
            Assert.True(MathF.Abs(samples[0] - samples[^1]) < 0.05f, $"{clip.Name} jumps");
            Assert.True(samples[^2000..].Max(MathF.Abs) > 0.005f, $"{clip.Name} has a gap");
        }
    }

    private static void SharedEffectShows(Stage stage, string key)
    {
        SharedEffects.Play(key, Vector3.Zero);
        // Effects of earlier keys may still run in the shared stage, so the name has to match too.
        stage.RunUntil(() => Scenes.FindAll<Effect>().Any(effect => effect.Object.Name == key && effect.Count > 0), 1);
    }

    private static string[] KeysIn(Type keys) =>
        [.. keys.GetFields().Select(key => (string)key.GetValue(null)!).Order(StringComparer.Ordinal)];
}
