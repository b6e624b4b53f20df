using Marigold.Engine;

namespace Marigold.Game;

// Clothes. A garment that doesn't go with a new one is taken off, and lies next to the person as an item.
public sealed partial class Human
{
    /// <summary>All clothes except underwear, in the order in which they are stacked: the first one is at the bottom.</summary>
    private static readonly CostumeType[] OverUnderwear =
        [CostumeType.Onesie, CostumeType.Shirt, CostumeType.Pant, CostumeType.Skirt, CostumeType.Sock, CostumeType.Shoe];

    private string? posture;

    private IEnumerable<Garment> Garments =>
        OverUnderwear.Select(kind => HumanConfig.Costume.Get((int)AgeGroup, kind, costumes.IdOf(kind))).OfType<Garment>();

    protected override Sound? GetDragStartSound() =>
        Garments.Select(garment => garment.PickUpSound).OfType<Sound>().FirstOrDefault() ?? base.GetDragStartSound();

    /// <summary>Changes the garment of a kind. 0 stands for none, as do ids that aren't in the catalogue for the person's age.</summary>
    public void ChangeCostume(CostumeType kind, int id, bool playAnimate)
    {
        foreach (var worn in OverUnderwear)
        {
            if (worn != kind && costumes.IdOf(worn) != 0 && Item_Human_Costume.Replaces(kind, worn))
            {
                Wear(worn, 0);
            }
        }
        Wear(kind, id);
        if (playAnimate)
        {
            ShowChange(Shot.ChangeCostume, points.body);
        }
    }

    /// <summary>Puts a garment on, or drops it if the person can't wear it now.</summary>
    public void WearCostume(Item_Human_Costume garment, bool playAnimate)
    {
        if (!CanPutOn(garment))
        {
            PutDown(garment, playAnimate);
            return;
        }
        if (garment.Kind == CostumeType.Onesie)
        {
            DropAllCostume(playAnimate);
        }
        foreach (var worn in Enum.GetValues<CostumeType>().Where(worn => Item_Human_Costume.Replaces(garment.Kind, worn)))
        {
            if (TakeOff(worn) is { } old)
            {
                PutAway(old, playAnimate);
            }
        }
        ChangeCostume(garment.Kind, garment.data.templateId, playAnimate);
        garment.PutOn();
    }

    /// <summary>Takes off everything except underwear, and puts it down in one stack.</summary>
    public void DropAllCostume(bool playAnimate)
    {
        var pile = OverUnderwear.Select(TakeOff).OfType<Item>().ToList();
        for (int i = pile.Count - 2; i >= 0; i--)
        {
            pile[i].AddItemToStack(pile[i + 1], playAnimate: false);
        }
        if (pile.Count > 0)
        {
            PutAway(pile[0], playAnimate);
        }
    }

    /// <summary>Shows underwear only where nothing is worn over it.</summary>
    public void RefreshUnderwear()
    {
        ShowUnder(costumes.underwearTopSprite, costumes.shirtCenterFrontSprite);
        ShowUnder(costumes.underwearBottomSprite, costumes.pantCenterFrontSprite);
    }

    private static void ShowUnder(Sprite? underwear, Sprite? over) =>
        underwear?.Object.SetActive(underwear.picture is not null && over?.picture is null);

    private bool CanPutOn(Item_Human_Costume garment) => !costumes.lockCostume && IsReadyToDress && garment.Fits(AgeGroup);

    private Item? TakeOff(CostumeType kind)
    {
        int id = costumes.IdOf(kind);
        if (id == 0
            || ItemConfig.Prefab.GetPrefab((int)ItemType.Human_Costume, (int)AgeGroup, (int)kind, id)?.Find<Item>() is not { } template)
        {
            return null;
        }
        ChangeCostume(kind, 0, playAnimate: false);
        var position = points.body?.Position ?? Position;
        return Stage.SpawnFromPool(template, GetAreaParent()?.DraggableObjectParent, position with { Z = position.Z - 1 }, 0);
    }

    private void SetUpStarterCostume()
    {
        if (costumes.randomCostumeOnInit)
        {
            ChooseRandomCostume();
        }
        ApplyCostumeIds();
        if (points.body is { } body)
        {
            Senses.Add(new(bodyDetector?.Object ?? body, 75, thing => thing is Item_Human_Costume garment && CanPutOn(garment),
                thing => WearCostume((Item_Human_Costume)thing, playAnimate: true))
            {
                HasPriority = true,
                TargetPosition = thing => Object.ToWorldPoint(((Item_Human_Costume)thing).OffsetFromWearer),
            });
        }
    }

    /// <summary>Puts on the clothes from content. A onesie replaces a shirt and trousers, and trousers replace a skirt.</summary>
    private void ApplyCostumeIds()
    {
        CostumeType[] starters = costumes.onesieId != 0 ? [CostumeType.Onesie]
            : [CostumeType.Shirt, costumes.pantId == 0 && costumes.skirtId != 0 ? CostumeType.Skirt : CostumeType.Pant];
        foreach (var kind in (CostumeType[])[.. starters, CostumeType.Sock, CostumeType.Shoe, CostumeType.Underwear])
        {
            ChangeCostume(kind, costumes.IdOf(kind), playAnimate: false);
        }
    }

    /// <summary>Picks either a onesie or a top with a skirt or trousers. Socks, shoes and underwear may be missing.</summary>
    private void ChooseRandomCostume()
    {
        bool isOnePiece = Stage.Random.Happens(50);
        bool isFemale = data.Gender == Gender.Female;
        costumes.onesieId = isOnePiece ? RandomId(CostumeType.Onesie, 1) : 0;
        costumes.shirtId = isOnePiece ? 0 : RandomId(CostumeType.Shirt, 1);
        costumes.skirtId = !isOnePiece && isFemale ? RandomId(CostumeType.Skirt, 1) : 0;
        costumes.pantId = !isOnePiece && !isFemale ? RandomId(CostumeType.Pant, 1) : 0;
        costumes.sockId = RandomId(CostumeType.Sock, 0);
        costumes.shoeId = RandomId(CostumeType.Shoe, 0);
        costumes.underwearId = RandomId(CostumeType.Underwear, 0);
    }

    private int RandomId(CostumeType kind, int first) =>
        Stage.Random.Range(first, HumanConfig.Costume.GetCostumeCount((int)AgeGroup, (int)kind));

    private void Wear(CostumeType kind, int id)
    {
        int validId = id >= 0 && id < HumanConfig.Costume.GetCostumeCount((int)AgeGroup, (int)kind) ? id : 0;
        costumes.IdOf(kind) = validId;
        ShowLook(costumes.LayersOf(kind), HumanConfig.Costume.Get((int)AgeGroup, kind, validId));
        RefreshUnderwear();
        RefreshPosture();
    }

    /// <summary>Sets the posture that goes with the clothes, such as a knight's in armour. The first garment that has one counts.</summary>
    private void RefreshPosture() => SwitchBool(ref posture, Garments.Select(garment => garment.Posture).OfType<string>().FirstOrDefault());
}
