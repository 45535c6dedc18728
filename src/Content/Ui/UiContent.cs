/*
 * Registers the common popups, the loading views and a touch marker, and gives the core scene its
 * menu queue, an action popup and one UIManager. Both canvases are made inside that UIManager's
 * initializer, so they exist before it joins the "Canvases" object. The marker is registered as a
 * method, apart from the scene.
 */
using Corvane.Utility.UICrawler;

namespace Grimhold.Content;

/// <summary>The frame with its common screens, and the canvases of the core scene to which the features add.</summary>
public sealed class UiContent : IFeatureContent
{
    public void RegisterAssets()
    {
        GenericPopups.Register();
        LoadingViews.Register();
        Assets.Register(UICrawlerTouchIndicator.TemplateKey, TouchMarker);
    }

    public void AddToCoreScene(Scene scene)
    {
        scene.Add("MenusQueue").Add<MenusQueueController>();
        GenericPopups.AddActionPopup(scene);
        scene.Add("Canvases").Add(new UI.Legacy.UIManager
        {
            _canvasMain = AddMainCanvas(scene),
            _canvasTop = LoadingViews.AddWorldCover(scene),
        });
    }

    private static SceneObject TouchMarker()
    {
        var marker = SceneObject.Template("Touch");
        var ring = marker.Rect.Sized(150).Add(new Image { Sprite = Skin.Ring, Color = Palette.Gold });
        return marker.Add(new UICrawlerTouchIndicator { image = ring }).Object;
    }

    private static CanvasMain AddMainCanvas(Scene scene)
    {
        var main = scene.AddScreenCanvas("CanvasMain", CanvasOrders.Main).Object.Add<CanvasMain>();

        // The slots serve both layouts.
        main._buttonsLayout = main._buttonsLayoutAlternate = main.Rect.AddElement("Buttons").Stretch().Object;
        HudSlots.AddTo(main);
        return main;
    }
}
