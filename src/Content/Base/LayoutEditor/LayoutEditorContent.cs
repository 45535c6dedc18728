/*
 * Registers the layout editor's panel and builds it on the HUD layer. The panel has two pages in
 * one card, one for layouts and one for a bot's units, and a button to change between them. Each
 * page is a list on the left, text fields at the upper right and actions at the lower right, made
 * by the three helpers at the end, which share one set of measures.
 */
using UI.GenericItemSelection;

namespace Grimhold.Content;

/// <summary>The designers' editor of bot bases. Like the debug console, it is in English only.</summary>
public sealed class LayoutEditorContent : IFeatureContent
{
    private const float RowHeight = 76;

    /// <summary>
    /// Build is only handed over here and not called. The panel is destroyed on closing, so nothing
    /// typed into its fields stays in the objects.
    /// </summary>
    public void RegisterAssets() => ScreenCatalog.Add<BaseLayoutEditPanel>(UiLayers.Hud, Build).DestroyOnClose = true;

    private static void Build(BaseLayoutEditPanel screen)
    {
        // Both pages fill this card. After its margins 820 x 266 remain, and the numbers in the
        // helpers below are chosen for that space.
        var card = screen.AddCard("Options").Sized(860, 310).At(Anchor.TopLeft, 24, -166);
        card.CatchesInput = true;
        screen.layoutOptionsEditPanel = AddLayoutOptions(card.Rect.AddElement("Layout").Stretch(20, 18, 20, 26));
        screen.botOptionsPanel = AddBotOptions(card.Rect.AddElement("Bot").Stretch(20, 18, 20, 26));
        // The layout page shows first. The mode button accordingly starts with the icon of the bot
        // mode, the one not in view.
        screen.botOptionsPanel.Object.SetActive(false);

        (screen.layoutModeSprite, screen.botModeSprite) = (Icons.Of(LootType.Hammer_1), Icons.Of(LootType.BrainOrb));
        var toggle = screen.AddIconButton("Mode", screen.botModeSprite, ButtonColor.Violet)
            .Sized(120, 124).At(Anchor.TopLeft, 170, -26);
        (screen.modeToggleButton, screen.modeIcon) = (toggle, toggle.Icon);
    }

    private static BaseLayoutOptionsPanel AddLayoutOptions(Rect page)
    {
        var list = AddList(page);
        // A hidden card that serves as the prefab for the list's items. It is a child of the page
        // and not of the list, so it is not an item itself.
        var item = page.AddCard("Template").Sized(300, RowHeight).Hidden();
        return page.Object.Add(new BaseLayoutOptionsPanel
        {
            itemSelectionPanel = page.Object.Add(new ItemSelectionPanel { itemContainer = list }),
            itemViewPrefab = item.Object.Add(new BaseLayoutItemView
            {
                button = item.Pressable(),
                idTmp = item.AddLabel("Id", "", TextStyles.Note).Stretch(16, 4, 16, 12),
                selectionImage = item,
            }),
            layoutIdTmp = AddField(page, "Name", row: 0),
            baseLevelTmp = AddField(page, "Level", row: 1),
            loadButton = AddAction(page, "Load", column: 0, ButtonColor.Blue),
            reloadButtonButton = AddAction(page, "Reload", column: 0, ButtonColor.Blue),
            clearButton = AddAction(page, "Clear", column: 1, ButtonColor.Red),
            saveButton = AddAction(page, "Save", column: 2, ButtonColor.Green),
        });
    }

    private static BaseLayoutBotOptionsPanel AddBotOptions(Rect page)
    {
        // Hidden and used as a prefab, like the layout's template. The level field reaches 8 + 112
        // = 120 from the right edge, and the name stops at 124.
        var row = page.AddCard("Unit").Sized(300, RowHeight + 16).Hidden();
        return page.Object.Add(new BaseLayoutBotOptionsPanel
        {
            unitContainer = AddList(page),
            unitLevelEditViewPrefab = row.Object.Add(new UnitLevelEditView
            {
                unitIdTmp = row.AddLabel("Id", "", TextStyles.Note, Anchor.Left).Stretch(16, 0, 124, 8),
                levelInputTmp = row.AddTextField("Level", "").Sized(112, RowHeight).At(Anchor.Right, -8, 3),
            }),
            ratingInputTmp = AddField(page, "Rating", row: 0),
            uploadButton = AddAction(page, "Upload", column: 2, ButtonColor.Green),
        });
    }

    /// <summary>
    /// Returns the object of the list's content and not of the list, so that items added to it
    /// scroll.
    /// </summary>
    private static SceneObject AddList(Rect page) => page.AddList("List").AlongLeft(340).Content.Object;

    private static TextField AddField(Rect page, string title, int row)
    {
        // Rows go down in steps of 84. Rows 0 and 1 end at 160 and the actions start at 266 - 92 =
        // 174, so a row 2, from 168 to 244, would run into them.
        var y = -row * (RowHeight + 8);
        // The list ends at 340, the caption runs from 356 to 476, and the field takes the last 340
        // of the 820, from 480.
        page.AddLabel("Title", title, TextStyles.Note, Anchor.Left).Sized(120, RowHeight).At(Anchor.TopLeft, 356, y);
        return page.AddTextField(title, "").Sized(340, RowHeight).At(Anchor.TopRight, 0, y);
    }

    private static TextButton AddAction(Rect page, string title, int column, ButtonColor color)
    {
        // Column 2 touches the right edge, column 1 is 156 further left and column 0 is 312.
        // Buttons of 152 so have gaps of 4, and column 0 begins at 356, in line with the captions.
        var button = page.AddButton(title, title, color).Sized(152, 92).At(Anchor.BottomRight, (column - 2) * 156);
        button.Label.Style = TextStyles.Caption;
        button.Label.Stretch(10, 8, 10, 22);
        return button;
    }
}
