/*
 * Builds the interface for accounts: a card in the settings menu, a sign-in popup and a sheet for
 * choosing between two saves. The card is built directly by a call, whereas the two screens are
 * registered with the catalog together with their build methods. The code here lays out the
 * controls and hands them to the fields of the views and screens, which hold the behaviour.
 */
using UI.Settings;

namespace Grimhold.Content;

/// <summary>Signing in, and the choice between two saved games.</summary>
public sealed class AccountsContent : IFeatureContent
{
    /// <summary>The card of the settings menu. It shows either the first of its buttons or the other two.</summary>
    public static ListCard AddSettingsCard(Rect cards)
    {
        var card = cards.AddListCard("Account card", Icons.Cloud, "account_title");
        card.Icon.Color = TextStyles.Note.Color;

        var signIn = AddButton("Sign in", "account_signin", ButtonColor.Green);
        // This button and the next start hidden, so the card offers signing in until something
        // shows them.
        var signOut = AddButton("Sign out", "account_logout", ButtonColor.Orange).Hidden();
        var delete = card.End.AddIconButton("Delete account", Icons.Bin, ButtonColor.Red)
            .Sized(124, 128).On(Anchor.Left, -66, 0).Hidden();
        card.Title.Stretch(172, 24, 400, 30);

        // The view gets the very buttons built above. Each sign-in button is paired with its login
        // type, so another way to sign in needs another pair.
        card.Object.Add(new SettingsLoginView
        {
            _loginButtons = [new(LoginType.GooglePlay, signIn)],
            _signOutButton = signOut,
            _deleteAccountButton = delete,
        });
        return card;

        // Shared by the two text buttons, which therefore have the same size and place; that works
        // because they aren't shown together.
        TextButton AddButton(string name, string key, ButtonColor color)
        {
            var button = card.End.AddButton(name, key, color).Sized(260, 128);
            button.Label.Style = TextStyles.Amount;
            return button;
        }
    }

    /// <summary>
    /// The builders are passed as methods, not called here. Each receives the screen whose fields
    /// it has to fill.
    /// </summary>
    public void RegisterAssets()
    {
        ScreenCatalog.Add<TestAccountScreen>(UiLayers.Popups, BuildSignIn);
        ScreenCatalog.Add<DataConflictScreen>(UiLayers.Popups, BuildConflict);
    }

    private static void BuildSignIn(TestAccountScreen screen)
    {
        var popup = screen.AsPopup("account_test_title").Stacked(spacing: 30);
        popup.Body.AddParagraph("Note", "account_test_message").Sized(800, 180).Fitting();
        screen._name = popup.Body.AddTextField("Name", "account_test_name");
        // Limits what can be typed to 24 characters.
        screen._name.CharacterLimit = 24;
        screen._signIn = popup.Body.AddButton("Confirm", "account_signin");
    }

    private static void BuildConflict(DataConflictScreen screen)
    {
        // It may open in the middle of a fight, or with the save that a change of world brings.
        screen.Object.Add<PauseOnEnable>();

        var popup = screen.AddSheet("account_conflict_title").Stacked(spacing: 30);
        screen.transition = screen.Object.Add<OneButtonPopupTransition>();
        // The sheet makes its own close button; the screen has to be given it to respond to it.
        screen._closeButton = popup.Close;
        popup.Body.AddParagraph("Note", "account_conflict_message").Sized(800, 170).Fitting();

        var saves = popup.Body.AddRow("Saves").Sized(840, 680);
        // The field decides which save a card stands for: swapping the two would put the cloud's
        // figures under the title of this device.
        screen._currentProfile = AddSave(saves, "This device", "account_conflict_local", Icons.Monitor);
        screen._remoteProfile = AddSave(saves, "Cloud", "account_conflict_remote", Icons.Cloud);
    }

    /// <summary>
    /// Builds one of the two cards and returns the parts that the screen needs later: the button
    /// that keeps this save, and the labels for level and gems. The title and picture are final, so
    /// they aren't returned.
    /// </summary>
    private static DataConflictScreen.Profile AddSave(Row saves, string name, string titleKey, Sprite icon)
    {
        // Two cards of 410 in a row of 840 leave 20 for the gap.
        var card = saves.AddCard(name).Sized(410, 680);
        card.AddLabel("Title", titleKey, TextStyles.Heading).AlongTop(70, 26, 24);
        card.AddSlot("Picture", icon).At(Anchor.Top, 0, -110).Icon.Color = TextStyles.Note.Color;

        return new DataConflictScreen.Profile(
            card.AddButton($"Keep {name}", "account_conflict_keep").Sized(350, 140).At(Anchor.Bottom, 0, 30),
            card.AddLabel("Level", "", TextStyles.Heading with { Size = 56 }).AlongTop(84, 326, 24),
            card.AddLabel("Gems", "", TextStyles.Heading).AlongTop(70, 414, 24));
    }
}
