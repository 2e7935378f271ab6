// The windows of the start know the binding of views and records, and what a manager found, by names of their own. It is the same.
global using M_AIViewBase = Valley.Interface.AViewBase;
global using M_AIViewContrlBase = Valley.Interface.AViewContrlBase;
global using M_BindModel = Valley.Interface.BindModel;
global using M_ClassData = Valley.Foundation.ClassData;
global using M_ComponentAttribute = Valley.Interface.ComponentAttribute;
global using M_ComponentType = Valley.Interface.ComponentType;
global using M_CustomField = Valley.Interface.CustomField;
global using M_IView = Valley.Interface.IView;
global using M_IViewControl = Valley.Interface.IViewControl;
global using M_MVCBind = Valley.Interface.MVCBind;
global using M_MvcWarpper = Valley.Interface.MvcWarpper;
global using M_UITools_AutoSetTranformValueByData = Valley.Interface.UITools_Data2UIValue;
