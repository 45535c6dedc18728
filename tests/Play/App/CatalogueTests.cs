/*
 * Checks the shipped content for gaps that would otherwise show up only in play: catalogue entries
 * whose template is missing or carries another key, and fonts for a language without texts.
 */
using Grimhold.Content;

namespace Grimhold.Tests;

public sealed class CatalogueTests
{
    [Fact]
    public void Every_entry_of_a_catalogue_leads_to_the_template_that_its_key_names()
    {
        using var stage = TestGame.Boot();

        Check(Assets.Get<EnemyPrefabProvider>(), EnemyPrefabProvider.GetAssetIdentifier);
        Check(Assets.Get<PlayerWeaponPrefabProvider>(), PlayerWeaponPrefabProvider.GetAssetIdentifier);
        Check(Assets.Get<PlayerInGameHatsProvider>(), PlayerInGameHatsProvider.GetAssetIdentifier);
        Assert.All(Assets.Get<LootDataProvider>().Assets, pair => Assert.NotNull(pair.PrefabReference.EditorAsset));

        static void Check<TPair, T>(SerializedPrefabReferenceContainer<TPair, T> catalogue, Func<T, string> keyOf)
            where TPair : PrefabPair<T>, new() where T : SceneComponent
        {
            Assert.NotEmpty(catalogue.Prefabs);
            // One comparison finds three faults. A missing template yields null, a wrong one
            // yields another key, and a duplicate identifier makes the expected list shorter: for
            // a, a it holds one entry against two.
            Assert.Equal(
                catalogue.Prefabs.Select(pair => pair.Identifier).Distinct(),
                catalogue.Prefabs.Select(pair => pair.PrefabReference.EditorAsset is { } found ? keyOf(found) : null));
        }
    }

    [Fact]
    public void Every_font_serves_a_language_that_has_texts()
    {
        // Only the assets are needed here, so they are registered on a bare stage without booting
        // the game.
        using var stage = Stage.Start();
        new AppContent().RegisterAssets();

        // A font with an empty language belongs to the built-in option, which is listed under a
        // name of its own.
        Assert.All(Assets.Get<FontContainer>().Fonts, font => Assert.Contains(
            font.Language is "" ? FontContainer.BuiltInOption : font.Language, FontContainer.GetLanguageOptions()));
    }
}
