/*
 * Runs the baking and the frying as coroutines that look at the scene again on each step and point
 * the hand at whatever is still missing, so a player who undoes something is led back to it.
 * LayOutMaterials has to run before BakeInStove, because MissingMaterial is also null for an empty
 * list, and the stove would then be unlocked at once. FryEgg lays out its own egg. Handlers on the
 * spawned items and on the spots work beside the coroutines and compare Progress to know whether
 * their step is over.
 */
using Marigold.Engine;

namespace Marigold.Game;

// The steps for the two dishes. Items that don't belong there are taken out at once, and lost ingredients reappear.
public sealed partial class Quest_CookTutorial
{
    /// <summary>The next ingredient for the stove; null once all of them are in it.</summary>
    private Item? MissingMaterial => tutorMaterials.Find(item => !magicStoveKeepSpot.ChildObjects.Contains(item));

    private void LayOutMaterials()
    {
        // Skips the entries that already have an item, so another call makes no duplicates: with
        // three entries and two items, only the third is spawned.
        foreach (var material in tutorMagicStoveMaterialsData.Skip(tutorMaterials.Count))
        {
            var item = Spawn(material.itemData, material.spawnPoint.Position);
            tutorMaterials.Add(item);
            PutThere();
            item.OnRecycle.Add(_ =>
            {
                // Once baking is finished, Progress is past Bake and a recycled ingredient stays
                // away.
                if (Progress <= Bake)
                {
                    PutThere();
                }
            });

            void PutThere()
            {
                PlaceItem(item, material.spawnPoint);
                material.spawnKeepSpot.AddChild(item, playAnimate: true);
            }
        }
    }

    private IEnumerator<Wait> BakeInStove()
    {
        ClearMagicStove();
        while (!magicStove.IsCooking)
        {
            if (MissingMaterial is { } missing)
            {
                magicStove.Lock();
                // Ends too when an ingredient earlier in the list is taken out, because
                // MissingMaterial returns the first absent one: if the hand shows the second and
                // the first is removed, the outer loop continues with the first.
                while (MissingMaterial == missing)
                {
                    ShowCarrying(missing, magicStoveKeepSpot);
                    yield return Wait.Step;
                }
                Hand.Hide();
                yield return Wait.Seconds(LookPause);
            }
            else
            {
                magicStove.Unlock();
                Hand.Tap(magicStoveUiItem.Position, QuestPointer.FromRight);
                yield return Wait.Step;
            }
        }
        // Finished before the wait, so that ClearMagicStove stops refusing things while the stove
        // is still cooking.
        Finish(Bake);
        magicStove.Lock();
        Hand.Hide();
        yield return Wait.Until(() => !magicStove.IsCooking);
        yield return Wait.Seconds(1.5f);
        yield return Do(LeadThroughDialogs(intoBook: false));
    }

    private IEnumerator<Wait> FryEgg()
    {
        tutorLockArea.SetActive(false);
        ClearFireplace();
        if (tutorSummonEgg is null)
        {
            LayOutEgg();
            yield return Wait.Seconds(2.5f);
        }
        // Pan, fire and egg are checked in this order on each step, so lifting the pan off a lit
        // stove brings back the first hint.
        while (Progress == Fry)
        {
            if (!cookAreaStoveKeepSpot.ChildObjects.Contains(pan))
            {
                KeepOnly(panKeepSpot, static _ => false); // otherwise a finger would take the egg instead of the pan
                ShowCarrying(pan, cookAreaStoveKeepSpot);
            }
            else if (!cookAreaFire.IsOn)
            {
                Hand.Tap(cookAreaFire.realLight?.Position ?? cookAreaFire.Position, QuestPointer.FromRight);
            }
            else if (!panKeepSpot.ChildObjects.Contains(tutorSummonEgg!))
            {
                ShowCarrying(tutorSummonEgg!, panKeepSpot);
            }
            else
            {
                Hand.Hide();
            }
            yield return Wait.Step;
        }
        Hand.Hide();
        yield return Wait.Seconds(1.5f);
        yield return Do(LeadThroughDialogs(intoBook: false));
    }

    private void LayOutEgg()
    {
        var egg = tutorSummonEgg = Spawn(tutorSummonEggData, tutorSummonEggPoint.Position);
        PutThere();
        // Ends the loop in FryEgg, which only watches Progress.
        egg.OnTransformation.Add((_, _) => Finish(Fry));
        egg.OnRecycle.Add(_ =>
        {
            if (Progress == Fry)
            {
                PutThere();
            }
        });

        void PutThere()
        {
            MakeAppear(egg, tutorSummonEggPoint);
            longTableKeepSpot.AddChild(egg, playAnimate: true);
        }
    }

    /// <summary>Shows where to carry an item. The item may stay on a shelf or a hook, but not in a character's hand.</summary>
    private void ShowCarrying(Item thing, KeepSpot goal)
    {
        BringHere(thing);
        if (!thing.Object.IsActive || thing.IsDoingSomething)
        {
            Hand.Hide();
            return;
        }
        if (thing.IsTouching)
        {
            Hand.RestAt(thing.Position, QuestPointer.FromLeft);
            return;
        }
        KeepInReach(thing, static holder => holder is KeepSpot or HangSpot);
        Hand.Carry(thing, goal.DropPositionFor(thing), QuestPointer.FromLeft);
    }

    private void ClearMagicStove()
    {
        if (Progress <= Bake)
        {
            KeepOnly(magicStoveKeepSpot, tutorMaterials.Contains);
        }
    }

    private void ClearFireplace()
    {
        if (Progress <= Fry)
        {
            KeepOnly(cookAreaStoveKeepSpot, item => item == pan);
            // The result of frying may stay in the pan as well, since it can be there while
            // Progress is still Fry. Before the egg is laid out, tutorSummonEgg is null and
            // matches no item.
            var friedEgg = ItemChanges.ResultOf(ItemTransformationTrigger.OnFried, tutorSummonEggData);
            KeepOnly(panKeepSpot, item => item == tutorSummonEgg || item.data.ToItemData() == friedEgg);
        }
    }

    private static void KeepOnly(KeepSpot spot, Predicate<Item> isNeeded)
    {
        // Things that aren't items are refused too. The array is a copy, so refusing one can't
        // disturb the enumeration.
        foreach (var other in spot.ChildObjects.Where(thing => thing is not Item item || !isNeeded(item)).ToArray())
        {
            spot.Refuse(other);
        }
    }
}
